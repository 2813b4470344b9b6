import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { isSignedIn } from '#/pages/shared/member/member';

export default handlers({
  /** A sign-in starts every open screen anew, this one as well. It has done its work then, and closes. */
  __didShow_WeiXinDengLu() {
    if (this.getParams()?.isSigningIn && isSignedIn()) this.goBack();
  },
});

/** Takes the step if the member has agreed to the terms in this check box, and else asks him to. */
export const whenAgreed = <Result>(page: MbComponent, box: `MbCheckBox_${string}`, step: () => Result) =>
  page[box].isChecked ? step() : refuse('请勾选协议条款');

/** Signs in with the WeChat account, or in another way. */
export function signIn(page: MbComponent, way: () => unknown = () => LoginFunc.miniProgramLogin()) {
  page.props.navigation?.setParams({ isSigningIn: true });
  return way();
}
