/*
 * Draws the fields of a sign-in and carries out the attempt, for whatever screen or dialog holds
 * it. The button and a confirm in the last field go through `submit`, which refuses empty values,
 * while a remembered sign-in goes straight to `send`. `send` shows the busy sign, waits for
 * `signIn` and then reports success through `onSignedIn` or shows the reason for the failure. All
 * values share one state object, so a switch between password and code keeps what has been typed.
 * The refs `isHere` and `close` let an answer that comes after the form has gone end quietly.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import { PressArea } from '#/framework/components/button/PressArea';
import { GetVerificationCode } from '#/framework/components/input/GetVerificationCode';
import type { MbTextInput } from '#/framework/components/input/MbTextInput';
import { t } from '#/framework/core/i18n';
import { loginInfo } from '#/framework/core/session';
import { showBusy } from '#/framework/function/dialogs/toast';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { Words } from '#/framework/runtime/layout/Words';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { Field } from '#/framework/screens/login/Field';
import { signIn, type Proof } from '#/framework/screens/login/signIn';

export interface SignInFormProps {
  /** Offers to sign in with an SMS code in place of the password. */
  takesCodes?: boolean;
  /** Leads to registration and to a forgotten password. */
  hasLinks?: boolean;
  /**
   * A key for `t`, not the text itself. It shows only while the form asks for a code.
   */
  phoneHint?: string;
  onSignedIn: () => void;
}

/** The form to sign in with. What the last sign-in left is filled in, and sent at once if the member wanted that. */
export function SignInForm({
  takesCodes = false,
  hasLinks,
  phoneHint = 'Login_hintInputPhone',
  onSignedIn,
}: SignInFormProps) {
  const [{ user, password, code, isSms }, setValues] = useState({ user: '', password: '', code: '', isSms: false });
  // Merges into the newest values, so the late answer of `loginInfo.read` changes only the user
  // and the password.
  const change = (values: Partial<Proof & { isSms: boolean }>) => setValues((old) => ({ ...old, ...values }));
  const codeField = useRef<MbTextInput>(null);
  const isHere = useRef(true);
  // Does nothing until the first `send`, so the cleanup can call it at any time.
  const close = useRef(() => {});

  // The proof comes as an argument because the effect below keeps the `send` of the first render,
  // where the state is still empty.
  const send = async (proof: Proof, title: string) => {
    close.current = showBusy(t(title), 30_000);
    const { ok, message } = await signIn(proof, takesCodes);
    // The cleanup has closed the busy sign by then, and `onSignedIn` must not lead a user on who
    // has left the form.
    if (!isHere.current) return;
    close.current();
    if (ok) onSignedIn();
    else if (message) refuse(message, t('common_hint'));
  };

  const submit = () => {
    const empty = isSms ? 'Login_hintUsernameOrCodeEmpty' : 'Login_hintUsernameOrPasswordEmpty';
    // Only the proof in use counts: with `isSms` set and no code, a password that is filled in
    // does not help.
    if (!user || !(isSms ? code : password)) return refuse(t(empty), t('common_hint'));
    // `signIn` prefers a code to the password, so one typed before switching back to the password
    // must not go along.
    return send({ user, password, code: isSms ? code : undefined }, 'Login_loggingIn');
  };

  useEffect(() => {
    // The ref outlives the cleanup. Where React runs the effect again on the same form, as its
    // strict mode does in development, it would otherwise stay false.
    isHere.current = true;
    void loginInfo.read().then((info) => {
      if (!info || !isHere.current) return;
      change({ user: info.user, password: info.password });
      if (info.autoLogin) void send(info, 'Login_autoLoggingIn');
    });
    return () => {
      isHere.current = false;
      close.current();
    };
  }, []);

  return (
    <>
      <Field
        icon={takesCodes ? undefined : { type: 'ii', name: 'person-outline' }}
        placeholder={t(isSms ? phoneHint : 'Login_hintInputUsername')}
        keyboardType={isSms ? 'phone-pad' : 'default'}
        inputLimit={takesCodes ? 11 : undefined}
        autoComplete="username"
        value={user}
        onChangeText={(user) => change({ user })}
      />
      {isSms ? (
        <Field
          key="code"
          ref={codeField}
          placeholder={t('Login_hintInputCode')}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          value={code}
          onChangeText={(code) => change({ code })}
          onConfirm={submit}
        >
          <GetVerificationCode phone={user} afterOnPress={() => codeField.current?.focus()} />
        </Field>
      ) : (
        <Field
          key="password"
          icon={takesCodes ? undefined : { type: 'ii', name: 'lock-closed-outline' }}
          placeholder={t('Login_hintInputPassword')}
          secureTextEntry
          autoComplete="current-password"
          value={password}
          onChangeText={(password) => change({ password })}
          onConfirm={submit}
        />
      )}
      <MbButton type="solid" title={t('Login_login')} titleSize="medium" style={styles.button} onPress={submit} />
      {takesCodes && (
        <View style={[styles.links, !hasLinks && styles.alone]}>
          {hasLinks && <Link text="Login_register" onPress={() => navigate('Register')} />}
          <Link text={isSms ? 'Login_loginByPassword' : 'Login_loginBySms'} onPress={() => change({ isSms: !isSms })} />
          {hasLinks && <Link text="Login_forgetPassword" onPress={() => navigate('ForgetPassword')} />}
        </View>
      )}
    </>
  );
}

/**
 * `text` is a key for `t`, too.
 */
const Link = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <PressArea onPress={onPress} style={styles.link}>
    <Words quiet>{t(text)}</Words>
  </PressArea>
);

const styles = StyleSheet.create({
  button: { minHeight: 48, marginTop: 12 },
  links: { flexDirection: 'row', justifyContent: 'space-between' },
  alone: { justifyContent: 'center' },
  link: { minHeight: 44, justifyContent: 'center' },
});
