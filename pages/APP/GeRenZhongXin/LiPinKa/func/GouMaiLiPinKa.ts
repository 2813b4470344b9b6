import { confirmColor } from '#/app/colors';
import { AppConfig } from '#/framework/core/config';
import { UploadStatus } from '#/framework/core/files/attachment';
import { DateFunc } from '#/framework/core/values/DateFunc';
import type { RowOf } from '#/framework/data/entity';
import { filesOf } from '#/framework/form/attachments';
import { payOnline } from '#/pages/shared/paying/payOnline';
import { showModal } from '#/framework/function/dialogs/showModal';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { refreshMember } from '#/pages/shared/member/member';
import type { OnlineWay } from '#/pages/shared/paying/PayWay';
import type { gMf12nMA } from '../dataset/WoDeHaoYou';
import { GiftPayment } from './GiftPayment';

export type Friend = RowOf<typeof gMf12nMA, 'FfriendId'>;

const unit = 'pelv/APP/GeRenZhongXin/LiPinKa/func/LiPinKa.func?ftype=';

export default handlers({
  /** What has been chosen becomes the purchase. */
  __didMount_GouMaiLiPinKa() {
    const { MbDataSet_Gf6Ns2gG: purchases } = this;
    const record = purchases.add(this.getPushCustomData() ?? {})![0];
    this.greetings = filesOf(record, 'Fattachment');
    this.stopWatching = this.greetings.files.subscribe(() => dropFailed(this));
    this.setState({ payment: new GiftPayment(purchases.data[0]) });
  },

  __willUnmount_GouMaiLiPinKa() {
    this.stopWatching?.();
  },

  /** The payment tells how it went. */
  aftersave_Gf6Ns2gG() {},

  /** "录音" */
  onPress_OVPflU5u() {
    return (this.MbFormField_iB1ilC58 as any).__tapVoice();
  },

  /** "立即支付" */
  onPress_DbLPZbwP() {
    return askToPay(this);
  },
});

/** Nobody sees the list in which a greeting could be sent again, and there it would hold back all others. */
function dropFailed(page: MbComponent) {
  const failed = page.greetings.files.get().find(({ fileStatus }: { fileStatus: number }) => fileStatus === UploadStatus.failed);
  if (!failed) return;
  page.hasLostGreeting = true;
  page.greetings.remove(failed.id);
  MessageManager.error('语音没有发送成功，请重新录制');
}

export async function removeGreeting(page: MbComponent, id: string) {
  const { confirm } = await showModal({ title: '提示', content: '确认删除', confirmColor });
  if (confirm) page.greetings.remove(id);
}

export function giveTo(page: MbComponent, { FfriendId, fmbphone }: Friend) {
  Object.assign(page.state.payment.card, { FuserId: FfriendId, FuserPhone: fmbphone });
  page.MbFloatLayout_FAn3sbSm.hide();
  page.forceUpdate();
}

/** With the words as they stand now: typing them draws nothing. */
export const preview = (page: MbComponent) => page.forceUpdate(() => page.MbFloatLayout_xIRvrMCe.show());

export function toggleWallet(page: MbComponent) {
  const hindrance = page.state.payment.toggleWallet();
  if (hindrance) MessageManager.error(hindrance);
  page.forceUpdate();
}

export function toggleOnline(page: MbComponent, way: OnlineWay) {
  page.state.payment.toggleOnline(way);
  page.forceUpdate();
}

async function askToPay(page: MbComponent) {
  const payment: GiftPayment = page.state.payment;
  if (page.isPaying) return;
  const { hindrance } = payment;
  if (hindrance) return page.showHUD({ title: '系统提示', message: hindrance }, 'alert', -1);
  page.isPaying = true;
  try {
    const { confirm } = await showModal({ title: '提示', content: '确认支付', confirmColor });
    if (!confirm || !(await save(page, payment))) return;
  } finally {
    page.isPaying = false;
  }
  return payment.card.FtradePwd_LL ? askPassword(page) : pay(page);
}

/** The card is on the server before it is paid, with every greeting. Without one that got lost it waits for the member. */
async function save(page: MbComponent, { card, wayText }: GiftPayment) {
  const { MbDataSet_Gf6Ns2gG: purchases } = page;
  page.hasLostGreeting = false;
  await page.whileBusy(async () => {
    await page.greetings.settled();
    Object.assign(card, { FpayType: wayText, SYS_FWRITETIME: DateFunc.now() });
    if (!page.hasLostGreeting && purchases.getDirty()) await purchases.save();
  });
  return !page.hasLostGreeting;
}

function askPassword(page: MbComponent, message?: string) {
  page.JiaoYiMiMaJianPan.callEventFunc('reset', message);
  page.MbFloatLayout_ZCQY11Da.show();
}

/** `password` is its digest. */
export async function pay(page: MbComponent, password = '') {
  const { card, online, fromWallet, total }: GiftPayment = page.state.payment;
  const url = `${AppConfig.serverUrl}/${unit}`;
  page.MbFloatLayout_ZCQY11Da.hide();
  const asked = { pwd: password, orderNo: card.FNUMBER, yePayChecked: fromWallet, couponsNumber: '', payOrderJsonstr: card.FpayOrderJson ?? '' };
  const outcome = await payOnline(page, {
    payType: online,
    busy: '支付中请稍候...',
    order: { url: `${url}1`, data: asked },
    fromWallet: true,
    state: () => ({ url: `${url}2&FNUMBER=${card.FNUMBER}` }),
    onPaid: refreshMember,
    says: { failed: { bar: '支付异常：' }, password: (reason) => askPassword(page, reason) },
  });
  if (outcome === 'paid') await page.MbPushData_stANj9bH.push({ payMoney: total });
}
