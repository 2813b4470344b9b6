import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** "登录/注册 >" */
  onPress_X01VZHp2() {
    this.navigateToLogin();
  },

  /** "退出登录" */
  onPress_cRyHii9F() {
    this.logout();
  },
});
