/*
 * Answers the events of the controls page. The part of a name after the underscore is the one in
 * the control's id: a press on MbButton_openKeys arrives at onPress_openKeys. Handlers either
 * change the state, which the view draws again, or call a layer or animation through its id on the
 * page.
 */
import { ActionSheet } from '#/framework/components';
import { KoFunc } from '#/framework/function/KoFunc';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

export type Actions = PageWith<{ state: { isOn?: boolean; phone?: string; digits: string } }>;

export default handlers<Actions>({
  onPress_sendMail() {
    MessageManager.show('已发送', 'success');
  },

  onValueChange_switches(isOn: boolean) {
    this.setState({ isOn });
  },

  /** Keeps the number for the button beside the box, which sends a code to it. */
  onChangeText_phoneBox(phone: string) {
    this.setState({ phone });
  },

  // 浮层

  onPress_openKeys() {
    this.MbFloatLayout_keysPane.show();
  },

  onPress_allDigit(digit: string) {
    // Builds on the previous state, so that two quick presses both count: '1' and then '2' give
    // '12'.
    this.setState(({ digits }) => ({ digits: digits + digit }));
  },

  onDelete_allDigit() {
    // With no digits left, slice returns the empty text again, so a further delete does no harm.
    this.setState(({ digits }) => ({ digits: digits.slice(0, -1) }));
  },

  onPress_openCard() {
    this.MbFloatLayout_cardPane.show();
  },

  onPress_openMenu() {
    const choose = (text: string) => ({ text, onPress: () => MessageManager.show(text) });
    ActionSheet.alert('分享给', null, ['好友', '朋友圈'].map(choose));
  },

  onPress_askFirst() {
    askFirst('是否删除?', () => MessageManager.show('已删除', 'success'));
  },

  onPress_sendNote() {
    for (const type of ['success', 'info', 'warn', 'error']) MessageManager.show(`这是一条 ${type} 消息`, type);
  },

  onPress_showBusy() {
    // The promise ends after 1500 milliseconds, standing for work that takes a while.
    return this.whileBusy(() => new Promise((end) => setTimeout(end, 1500)));
  },

  onPress_ringABell() {
    KoFunc.createInnerAudioContext({ url: require('#/app/resource/ding.wav') }).play();
  },

  onPress_driveOff() {
    // 'leave' must match the name of an animation that the view gives to this id.
    this.MbAnimatedView_theTruck.animate('leave');
  },
});
