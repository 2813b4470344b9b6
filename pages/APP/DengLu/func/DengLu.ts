import { hideLoading } from '#/framework/function/dialogs/toast';
import { closeSignIn } from '#/framework/runtime/navigation/signInScreen';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** Takes away the busy sign that the page before may have left on the screen. */
  __initPage_DengLu: () => hideLoading(),

  __willUnmount_DengLu: closeSignIn,
});
