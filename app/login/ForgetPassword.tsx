import { accountForm, fields } from './accountForm';

/** A new password for whoever holds the phone. */
export default accountForm({
  title: 'Login_forgetPasswordTitle',
  url: 'forgotPwd',
  fields: { phone: fields.phone, captcha: fields.captcha, password: fields.newPassword },
  onDone: () => 'Login_changeSuccess',
});
