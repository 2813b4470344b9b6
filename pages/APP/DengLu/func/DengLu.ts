import { hideLoading } from '#/framework/function/dialogs/toast';
import { closeSignIn } from '#/framework/runtime/navigation/signInScreen';
import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** The page that sent the member here may have left its busy sign. */
  __initPage_DengLu: () => hideLoading(),

  __willUnmount_DengLu: closeSignIn,
});
