import { accountForm, fields } from './accountForm';

/** Sets a new password. The code that is sent to the member's phone stands in for the old password. */
export default accountForm({
  title: 'Login_forgetPasswordTitle',
  url: 'forgotPwd',
  fields: { phone: fields.phone, captcha: fields.captcha, password: fields.newPassword },
  onDone: () => 'Login_changeSuccess',
});
