/*
 * Puts the opener's remark into a text field, checks its length when editing ends, and hands the
 * field's value back before the page closes.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

/** The remark so far. */
export type Told = { bz: string };

export const longest = 200;
export const hint = `输入字体不超过${longest}字`;

export default handlers<PageWith<{ told: Told }>>({
  __didMount_DingDanBeiZhu() {
    this.MbTextInput_remark.setValue(this.getPushCustomData()?.bz);
  },

  onEndEditing_remark(text: string) {
    // A text of exactly 200 passes, and 201 is refused.
    if (text.length > longest) this.MbTextInput_remark.refuse(hint);
  },

  /** "完成" hands the remark to the opener. */
  onPress_finish() {
    this.pushDataCallback({ KHBZ: this.MbTextInput_remark.getValue() });
    this.goBack();
  },
});
