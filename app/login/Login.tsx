import { StyleSheet, Text, View } from 'react-native';
import { Field } from '#/app/login/Field';
import { Form } from '#/app/login/Form';
import { MainButton } from '#/app/MainButton';
import { GetVerificationCode, Icon5, PressArea } from '#/framework/components';
import { Picture } from '#/framework/components/Picture';
import { uriconfig } from '#/framework/core/config';
import { i18n, t } from '#/framework/core/i18n';
import { loginInfo } from '#/framework/core/session';
import { DeviceFunc } from '#/framework/function/DeviceFunc';
import { LoginFunc } from '#/framework/function/LoginFunc';
import { alert } from '#/framework/runtime/Alert5';
import { handlers } from '#/framework/runtime/handlers';
import { page } from '#/framework/runtime/MbComponent';
import { initialRouteName } from '#/framework/runtime/navigation';

/** The sign-in of a deployment that names no page for it. `isFull` adds the SMS code, registration and recovery. */
const signInScreen = (isFull: boolean) =>
  page({
    look: { statusBarStyle: 'dark-content' },

    handlers: handlers({
      async __didMount_Login() {
        DeviceFunc.checkHotUpdate();
        const info = await loginInfo.read();
        if (!info || this.isRemoved) return;
        const { user, password, autoLogin } = info;
        this.setState({ user, password }, () => autoLogin && this.callEventFunc('onPress_login'));
      },

      onPress_login() {
        const { user, password, code, isSms } = this.state;
        const secret = isSms ? code : password;
        const empty = isSms ? 'Login_hintUsernameOrCodeEmpty' : 'Login_hintUsernameOrPasswordEmpty';
        if (!user || !secret) return alert(t('Login_hint'), t(empty));

        this.showHUD(t('Login_loggingIn'), 'indicator', 30);
        LoginFunc[isSms ? 'loginBySMS' : 'login'](user, secret, async (isSignedIn, answer) => {
          this.dismissHUD();
          if (!isSignedIn) {
            if (isFull) loginInfo.reset();
            return alert(t('Login_hint'), answer?.message);
          }
          if (!isSms) await loginInfo.store({ user, password, autoLogin: true });
          const { defaultScreen, defaultsy } = uriconfig;
          this.resetNavigationRoute(defaultScreen?.routeName ?? defaultsy ?? initialRouteName());
          DeviceFunc.checkUpdate();
        });
      },
    }),

    render() {
      const { user, password, code, isSms } = this.state;
      const link = (title: string, onPress: () => void) => (
        <PressArea onPress={onPress} style={styles.link}>
          <Text style={styles.linkText}>{t(title)}</Text>
        </PressArea>
      );
      return (
        <Form>
          <View style={styles.logo}>
            <Picture source={require('#/app/resource/logo.png')} />
          </View>
          <Field
            icon={isFull ? undefined : { type: 'ii', name: 'person-outline' }}
            placeholder={t(isSms ? 'Login_inputPhone' : 'Login_hintInputUsername')}
            keyboardType={isSms ? 'number-pad' : 'default'}
            maxLength={isFull ? 11 : undefined}
            autoComplete="username"
            value={user}
            onChangeText={(user) => this.setState({ user })}
          />
          {isSms ? (
            <Field
              id="code"
              placeholder={t('Login_hintInputCode')}
              keyboardType="number-pad"
              autoComplete="one-time-code"
              value={code}
              onChangeText={(code) => this.setState({ code })}
            >
              <GetVerificationCode phone={user} afterOnPress={() => this.code.focus()} />
            </Field>
          ) : (
            <Field
              key="password"
              icon={isFull ? undefined : { type: 'ii', name: 'lock-closed-outline' }}
              placeholder={t('Login_hintInputPassword')}
              secureTextEntry
              autoComplete="current-password"
              value={password}
              onChangeText={(password) => this.setState({ password })}
            />
          )}
          <MainButton id="login" title={t('Login_login')} style={styles.button} />
          {isFull && (
            <View style={styles.links}>
              {link('Login_register', () => this.navigate('Register'))}
              {link(isSms ? 'Login_loginByPassword' : 'Login_loginBySms', () => this.setState({ isSms: !isSms }))}
              {link('Login_forgetPassword', () => this.navigate('forgetPassword'))}
            </View>
          )}
          {uriconfig.enableMultiLanguage && (
            <PressArea onPress={() => this.navigate('SelectLanguage')} style={styles.language}>
              <Icon5 type="ii" name="language" size={18} color="#666" />
              <Text style={styles.linkText}>{i18n.locale === 'en' ? 'English' : '中文'}</Text>
              <Icon5 systemIcon="arrowDown" size={14} color="#666" />
            </PressArea>
          )}
        </Form>
      );
    },
  });

export const Login = signInScreen(false);
export const Login2 = signInScreen(true);

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', width: 96, height: 96, marginTop: '20%', marginBottom: '15%' },
  button: { marginTop: 12 },
  links: { flexDirection: 'row', justifyContent: 'space-between' },
  link: { paddingVertical: 12 },
  linkText: { color: '#666', fontSize: 14 },
  language: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6, minHeight: 40 },
});
