import { UploadStatus } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { filesOf } from '#/framework/form/attachments';
import type { AttachmentField } from '#/framework/form/MbFormAttachment';
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { Keypad } from '#/pages/APP/GeRenZhongXin/WoDeQianBao/func/JiaoYiMiMaJianPan';
import type { GiftFriends } from '../dataset/WoDeHaoYou';
import { GiftPayment, type Purchase } from './GiftPayment';
import type { Design } from './TaoXuanLiPinKa';

export type Friend = RowOf<typeof GiftFriends, 'FfriendId'>;

export type Told = {
  Fid: string;
  /** The chosen design and value, under the field names of a purchase. */
  card: Omit<Partial<Purchase>, 'Fmoney'> & { Fmoney: number | string };
};

export type GiftPage = PageWith<{
  told: Told;
  JiaoYiMiMaJianPan: Keypad;
  MbFormField_iB1ilC58: AttachmentField;
  stopWatching?: () => void;
  state: { payment?: GiftPayment };
}>;

export default handlers<GiftPage>({
  /** Makes a purchase of what the member has chosen. */
  __didMount_GouMaiLiPinKa() {
    const { MbDataSet_Gf6Ns2gG: purchases } = this;
    const { Fid, card } = this.getPushCustomData() ?? {};
    const greetings = filesOf(purchases.add({ ...card, Fid })![0], 'Fattachment');
    const payment = new GiftPayment(this, purchases.data[0] as Purchase, greetings);
    this.stopWatching = greetings.files.subscribe(() => dropFailed(payment));
    this.setState({ payment });
  },

  __willUnmount_GouMaiLiPinKa() {
    this.stopWatching?.();
  },

  afterload_wallet(_reply, [design]: Design[]) {
    if (design) this.state.payment?.readWallet(design);
  },

  /** "录音" */
  onPress_OVPflU5u() {
    return this.MbFormField_iB1ilC58.__tapVoice();
  },

  /** "立即支付" */
  onPress_DbLPZbwP() {
    this.state.payment!.settle('系统提示');
  },
});

/**
 * Removes a greeting that could not be sent. The list with the button to send it again is hidden, and there the greeting
 * would hold back all others.
 */
function dropFailed(payment: GiftPayment) {
  const failed = payment.greetings.files.get().find(({ fileStatus }) => fileStatus === UploadStatus.failed);
  if (!failed) return;
  payment.hasLostGreeting = true;
  payment.greetings.remove(failed.id);
  refuse('语音没有发送成功，请重新录制');
}

export const removeGreeting = ({ greetings }: GiftPayment, id: string) => askFirst('确认删除', () => greetings.remove(id), { isFinal: true });

export function giveTo({ state: { payment }, MbFloatLayout_FAn3sbSm: friends }: GiftPage, friend: Friend) {
  payment!.giveTo(friend);
  friends.hide();
}

/** Shows the card with the words as they stand now. The page has to be drawn anew for it: typing alone does not do that. */
export function preview(page: GiftPage) {
  page.redraw();
  page.MbFloatLayout_xIRvrMCe.show();
}
