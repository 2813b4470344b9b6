import { UsUtils } from '#/framework/core/session';
import { resetInitialRoute } from '#/framework/runtime/navigation/navigation';
import { returnFromSignIn, signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent, PageWith } from '#/framework/runtime/page/MbComponent';
import { isSignedIn } from '#/pages/shared/member/member';

/** A screen, or a sheet over the page that asks for the sign-in. */
type WeChatSignIn = PageWith<{ isDone?: boolean }>;

export default handlers<WeChatSignIn>({
  /** A sign-in closes it, whether it was done here … */
  __didMount_WeiXinDengLu() {
    this.addListener(signInEvent, () => {
      this.isDone = isSignedIn();
      if (this.isDone && (this.isFocused || !this.props.navigation)) leave(this);
    });
  },

  /** … or on a screen that has opened above: then as soon as the member comes back. */
  __didReturn_WeiXinDengLu() {
    if (this.isDone) leave(this);
  },
});

function leave(page: WeChatSignIn) {
  if (!page.props.navigation) UsUtils.dismissLoginModal();
  if (!returnFromSignIn(page.routeName)) resetInitialRoute();
}

/** Takes the step if the member has agreed to the terms in this check box, and else asks him to. */
export const whenAgreed = <Result>(page: MbComponent, box: `MbCheckBox_${string}`, step: () => Result) =>
  page[box].isChecked ? step() : refuse('请勾选协议条款');
