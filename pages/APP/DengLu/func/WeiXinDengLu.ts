import { UsUtils } from '#/framework/core/session';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export default handlers({
  /** A sign-in starts every open screen anew. This one has done its work then. */
  __didShow_WeiXinDengLu() {
    if (this.getParams()?.isSigningIn && UsUtils.lgToken) this.goBack();
  },
});

/** Takes the step once the member has agreed to the terms, in the box of that name. */
export const whenAgreed = <Result>(page: MbComponent, box: string, step: () => Result) =>
  page[box].isChecked ? step() : MessageManager.error('请勾选协议条款');

/** With the WeChat account, or by another way. */
export function signIn(page: MbComponent, way: () => unknown = () => LoginFunc.miniProgramLogin()) {
  page.props.navigation?.setParams({ isSigningIn: true });
  return way();
}
