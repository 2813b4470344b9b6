import { tellFirst } from '#/framework/runtime/overlays/Alert5';
import { accountForm, fields } from './accountForm';
import { rememberedAccount } from './rememberedAccount';

/** Sets a new password for a member who knows the old one. Opened from the settings (`type` 1), it ends the sign-in. */
export default accountForm({
  title: 'Login_changePassword',
  url: 'updatePwd',
  fields: { oldPwd: fields.oldPassword, newPwd: fields.newPassword },
  onDone(page) {
    rememberedAccount.forgetPassword();
    if (page.getParams()?.type !== 1) return 'Login_changeSuccess';
    tellFirst('密码已修改，请重新登录', () => page.logoutNoConfirm());
  },
});
