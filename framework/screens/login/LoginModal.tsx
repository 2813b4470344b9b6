import { lazy, Suspense, type ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, Text, View } from 'react-native';
import { config, uriconfig } from '#/framework/core/config';
import { t } from '#/framework/core/i18n';
import { showToast } from '#/framework/function/toast';
import { Busy } from '#/framework/runtime/layout/Busy';
import { Mask } from '#/framework/runtime/overlays/Mask';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';

/** Its code comes while the user reads why it opens. */
const loadForm = async () => ({ default: (await import('#/framework/screens/login/SignInForm')).SignInForm });
const SignInForm = lazy(loadForm);

const noticeTime = 1000;

let overlay: Overlay | undefined;

/** Asks for the sign-in over the current screen, which stays as it is: for apps without a login screen of their own. */
export const LoginModal = {
  isShowing: () => !!overlay,

  show() {
    const opened = showOverlay(<Notice />);
    overlay = opened;
    void loadForm();
    setTimeout(() => opened.update(<Dialog />), noticeTime);
  },

  hidden() {
    overlay?.remove();
    overlay = undefined;
  },
};

config.LoginModal = LoginModal;

/** A guest who would rather not sign in closes it. */
function Ground({ children }: { children: ReactNode }) {
  useBackButton(LoginModal.hidden);
  return (
    <Mask onPress={LoginModal.hidden} style={styles.ground}>
      <KeyboardAvoidingView behavior="padding" enabled={Platform.OS === 'ios'} style={styles.place}>
        {children}
      </KeyboardAvoidingView>
    </Mask>
  );
}

const Notice = () => (
  <Ground>
    <View accessibilityRole="alert" style={[styles.card, styles.notice]}>
      <Text style={styles.text}>{t('Login_hintOpenLogin')}</Text>
      <Busy />
    </View>
  </Ground>
);

function Dialog() {
  const finish = () => {
    LoginModal.hidden();
    void showToast({ title: t('Login_succeed') });
  };
  return (
    <Ground>
      <View
        accessibilityViewIsModal
        role="form"
        aria-label={t('Login_login')}
        // A tap on the card is none beside it.
        onStartShouldSetResponder={() => true}
        style={[styles.card, styles.form]}
      >
        <Text style={styles.title}>{t('Login_login')}</Text>
        <Suspense fallback={<Busy />}>
          <SignInForm takesCodes={uriconfig.initialRouteName !== 'login'} onSignedIn={finish} />
        </Suspense>
      </View>
    </Ground>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: '#0008' },
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: { width: '88%', borderRadius: 14, backgroundColor: 'white' },
  notice: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, paddingHorizontal: 20 },
  text: { flex: 1, color: '#444', fontSize: 14 },
  form: { gap: 12, padding: 20 },
  title: { paddingBottom: 4, color: '#222', fontSize: 18, fontWeight: '600', textAlign: 'center' },
});
