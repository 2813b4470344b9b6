import { createRef, type ComponentRef, type RefObject } from 'react';
import type { View } from 'react-native';
import { saveView } from '#/framework/function/files/saveView';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { callService, serviceAddress } from '#/pages/shared/server/callUnit';
import { mobileResource } from '#/pages/shared/server/mobileResource';
import { miniPage, shareToWeChat } from '#/pages/shared/sharing/shareToWeChat';

export type Told = { FshopId: string; Fname?: string | null };

export type BusinessCard = PageWith<{
  told: Told;
  /** The part of the page that is saved as a picture. */
  card: RefObject<ComponentRef<typeof View> | null>;
  /** Whether the QR code has loaded. Without it the card leads nowhere. */
  hasCode?: boolean;
  /** The shop's name on the server. Until it has come, the name from the opener counts. */
  state: { name?: string };
}>;

export default handlers<BusinessCard>({
  __initPage_DianPuMingPian() {
    this.card = createRef();
  },

  async __didMount_DianPuMingPian() {
    const { dataPack } = await callService('getshopname', { shopid: shopOf(this) });
    const { Fname, Fmsg } = dataPack?.[0] ?? {};
    this.setState({ name: Fname ?? '' });
    if (Fmsg) refuse(Fmsg, '系统提示');
  },

  /** "保存": the card goes into the phone's album. */
  async onPress_jZWsyfv2() {
    if (!this.isAndroid) return;
    if (!this.hasCode) return refuse('店铺二维码还没有加载，请稍后再试');
    await saveView(this.card, { format: 'jpg', done: '店铺名片已经保存至相册！' });
  },

  /** "分享" */
  onPress_jjoHxM4A() {
    return shareToWeChat({
      title: this.state.name ?? this.getPushCustomData()?.Fname ?? '',
      description: '品质购物平台，健康生活管家!',
      path: miniPage('GeRenZhongXin/WoYaoJiaMeng/view/DianPuMingPian', { FshopId: shopOf(this) }),
      thumbImageUrl: mobileResource('shop_share.png'),
    });
  },
});

const shopOf = (page: BusinessCard) => page.getPushCustomData()?.FshopId ?? '';

/** The address of the shop's QR code. */
export const codeOf = (page: BusinessCard) => `${serviceAddress('getwechatshopqrcode')}&shopid=${encodeURIComponent(shopOf(page))}`;
