/*
 * Takes a name and password, has `enterChat` prove them, and opens `DemoHome` in place of the
 * screens before it. The fields start with what `rememberedLogin` kept from the last sign-in, and
 * a successful sign-in updates that store. A failed one leaves the member here with a message.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { MbCheckBox } from '#/framework/components/choice/MbCheckBox';
import { Picture } from '#/framework/components/picture/Picture';
import { t } from '#/framework/core/i18n';
import { MainButton } from '#/framework/jim/frame/MainButton';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { enterChat } from '#/framework/jim/own/enterChat';
import { rememberedLogin } from '#/framework/jim/own/rememberedLogin';
import { getRoutes, goBack, resetInitialRoute, resetRoute } from '#/framework/runtime/navigation/navigation';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';
import { Field } from '#/framework/screens/login/Field';
import { Form } from '#/framework/screens/login/Form';

/** Where the chat is an app of its own, its members sign in here. */
export default page({
  look: { pageBackgroundColor: 'white' },
  render: () => (
    <>
      <MbNavigationBar leftItems={[{ title: t('common_close'), icon: { type: 'ii', name: 'close' }, onPress: leave }]} />
      <SignIn />
    </>
  ),
});

/** Leads back. After a sign-out there is no screen beneath, and the app begins anew. */
const leave = () => (getRoutes().length > 1 ? goBack() : resetInitialRoute());

function SignIn() {
  const own = usePage();
  const [typed, setTyped] = useState('');
  const [password, setPassword] = useState('');
  const [isRemembered, setRemembered] = useState(false);

  useEffect(() => {
    void rememberedLogin.read().then((last) => {
      // Reading takes time, and the member may already be typing: a stored value fills a field
      // only while it is empty.
      setTyped((typed) => typed || last.user);
      // No password was kept for this account, so the box stays unticked.
      if (last.password === undefined) return;
      setPassword((typed) => typed || last.password!);
      setRemembered(true);
    });
  }, []);

  const signIn = async () => {
    // Spaces around the name are dropped, while the password is taken exactly as typed.
    const user = typed.trim();
    if (!user || !password) return refuse('用户或者密码不能为空！', t('common_hint'));
    // A refusal that is a text means no line came about, and shows as a network failure. An object
    // comes from the server: its message is shown, or a hint to check name and password. Without
    // any refusal the chat knew the member but the app's sign-in was not completed, and nothing is
    // said here.
    const { ok, refusal } = await own.whileBusy(() => enterChat(user, password), '登录中...');
    if (ok) {
      // Stored after success alone, so a mistyped password does not replace a good one. With the
      // box unticked, `undefined` removes the password kept earlier.
      void rememberedLogin.keep(user, isRemembered ? password : undefined);
      // A member who has closed the page while waiting is not pulled to another screen.
      if (!own.isRemoved) resetRoute('DemoHome');
    } else if (typeof refusal === 'string') refuse(t('Request_networkRequestFailed'), '登录失败');
    else if (refusal) refuse(refusal.message ?? '请检查用户名或者密码', '登录失败');
  };

  return (
    <Form>
      <View style={styles.logo}>
        <Picture source={JIMConfig.logo} ground="transparent" />
      </View>
      <Field label="用户名" placeholder="username" autoComplete="username" value={typed} onChangeText={setTyped} />
      <Field
        label="密码"
        placeholder="password"
        secureTextEntry
        autoComplete="current-password"
        value={password}
        onChangeText={setPassword}
        onConfirm={signIn}
      />
      <MbCheckBox text="记住密码" valueSource="props" checked={isRemembered} onCheckedChange={setRemembered} />
      <MainButton title="登录" onPress={signIn} style={styles.button} />
    </Form>
  );
}

/**
 * A percentage in a vertical margin counts from the parent's width: at 350 points, 12% leaves 42
 * above and below the logo.
 */
const styles = StyleSheet.create({
  logo: { alignSelf: 'center', width: 96, height: 96, marginVertical: '12%' },
  button: { marginHorizontal: 0, marginTop: 0 },
});
