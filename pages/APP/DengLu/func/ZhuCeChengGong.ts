import { getRoutes } from '#/framework/runtime/navigation/navigation';
import { handlers } from '#/framework/runtime/page/handlers';

export type Told = { phone: string };

export default handlers({
  /** "前往登录": back to the sign-in from which the member came to register, or to a new one. */
  onPress_X7ThSbjG() {
    if (getRoutes().at(-2)?.name === this.toRouteName('DengLu')) this.goBack();
    else this.MbPushData_cerkicUh.push();
  },
});
