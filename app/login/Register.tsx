/*
 * Describes the registration to `accountForm`, which reads and sends the fields.
 */
import { t } from '#/framework/core/i18n';
import { accountForm, fields } from './accountForm';
import { Consent } from './Consent';

/** The registration that belongs to the screen `login2`. */
export default accountForm({
  title: 'Login_registerTitle',
  url: 'register',
  fields: { phone: fields.phone, captcha: fields.captcha, password: fields.password },
  foot: () => <Consent id="agreement" text={t('Login_agreeAndRead')} and={t('Login_and')} />,
  // Asked only once every field is filled in; a text key stops the sending, `undefined` lets it go
  // on.
  check: (page) => (page.agreement.isChecked ? undefined : 'Login_hintReadAndAgreePolicy'),
  onDone: () => 'Login_registerSuccess',
  alertsRefusal: true,
});
