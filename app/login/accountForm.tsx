import { StyleSheet } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { GetVerificationCode, type MbButton, type MbCheckBox, MbNavigationBar, type MbTextInput } from '#/framework/components';
import { uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { t } from '#/framework/core/i18n';
import { requestOnce } from '#/framework/core/request';
import { md5 } from '#/framework/core/values/md5';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import { membersOf } from '#/framework/runtime/page/holder';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { tellDone } from '#/framework/runtime/page/tellDone';
import { Field } from '#/framework/screens/login/Field';
import { Form } from '#/framework/screens/login/Form';

interface FieldKind {
  label: string;
  placeholder: string;
  /** The message for a field that was left empty. */
  empty: string;
  inputLimit?: number;
  keyboardType?: 'phone-pad' | 'number-pad';
  /** A secret: hidden while it is typed, and sent as its digest. */
  secureTextEntry?: true;
  autoComplete: 'username' | 'one-time-code' | 'current-password' | 'new-password';
}

const secret = { secureTextEntry: true, autoComplete: 'new-password' } as const;

export const fields = {
  phone: {
    label: 'Login_phone',
    placeholder: 'Login_inputPhone',
    empty: 'Login_hintPhoneEmpty',
    inputLimit: 11,
    keyboardType: 'phone-pad',
    autoComplete: 'username',
  },
  /** The code that is sent to `phone`, which stands in the same form. */
  captcha: {
    label: 'Login_verificationCode',
    placeholder: 'Login_hintInputCode',
    empty: 'Login_hintCodeEmpty',
    inputLimit: 6,
    keyboardType: 'number-pad',
    autoComplete: 'one-time-code',
  },
  password: {
    ...secret,
    label: 'Login_password',
    placeholder: 'Login_hintInputPassword',
    empty: 'Login_hintPasswordEmpty',
  },
  newPassword: {
    ...secret,
    label: 'Login_newPassword',
    placeholder: 'Login_inputNewPassword',
    empty: 'Login_hintNewPasswordEmpty',
  },
  oldPassword: {
    ...secret,
    label: 'Login_oldPassword',
    placeholder: 'Login_hintInputOldPassword',
    empty: 'Login_hintOldPasswordEmpty',
    autoComplete: 'current-password',
  },
} satisfies Record<string, FieldKind>;

type AccountPage = PageWith<{
  phone: MbTextInput;
  captcha: MbTextInput;
  submit: MbButton;
  /** The checkbox, in forms with something to agree to. */
  agreement: MbCheckBox;
}>;

interface AccountForm {
  title: string;
  /** The fields of the form, by the names that the server knows. */
  fields: Record<string, FieldKind>;
  /** The configuration's key for the address that the form is sent to. */
  url: string;
  /** What stands above the button: something to agree to. */
  foot?: (page: AccountPage) => React.ReactNode;
  /** Why the form cannot be sent although every field is filled in. */
  check?: (page: AccountPage) => string | undefined;
  /** Answers the text that the member reads before he is led back, or nothing if it leads on by itself. */
  onDone: (page: AccountPage) => string | void;
  /** Whether a refusal is also told in a dialog, after the message bar has shown it. */
  alertsRefusal?: boolean;
}

/** A screen that asks for a few values of the member's account and sends them. */
export const accountForm = ({ title, fields, url, foot, check, onDone, alertsRefusal }: AccountForm) =>
  page<AccountPage>({
    look: { pageBackgroundColor: 'white' },
    handlers: handlers<AccountPage>({
      async onPress_submit() {
        const entries = Object.entries(fields).map(([name, kind]) => ({ name, kind, text: membersOf(this)[name].getValue() }));
        const missing = entries.find(({ text }) => !text);
        const problem = missing ? missing.kind.empty : check?.(this);
        if (problem) return refuse(t(problem), t('Login_hint'));

        const data = Object.fromEntries(
          entries.map(({ name, kind, text }) => [name, kind.secureTextEntry ? md5(text) : text]),
        );
        const send = () => requestOnce({ url: uriconfig[url], method: 'POST', data }).catch((failure) => failure);
        const reply = await this.whileBusy(send, t('Login_wait'));
        if (reply.status !== 200) return alertsRefusal && refuse(failureText(reply), t('Login_hint'));
        const done = onDone(this);
        if (done) tellDone(this, t(done), { form: 'box', sign: 'text', seconds: 1 });
      },
    }),

    render() {
      const last = Object.keys(fields).at(-1);
      return (
        <>
          <MbNavigationBar title={t(title)} />
          <Form>
            {Object.entries(fields).map(([name, { label, placeholder, empty, ...input }]) => (
              <Field
                key={name}
                id={name}
                label={t(label)}
                placeholder={t(placeholder)}
                onConfirm={name === last ? () => this.submit.press() : undefined}
                {...input}
              >
                {name === 'captcha' && (
                  <GetVerificationCode phone={() => this.phone.getValue()} afterOnPress={() => this.captcha.focus()} />
                )}
              </Field>
            ))}
            {foot?.(this)}
            <MainButton id="submit" title={t('Login_submit')} style={styles.submit} />
          </Form>
        </>
      );
    },
  });

const styles = StyleSheet.create({
  submit: { marginTop: 16 },
});
