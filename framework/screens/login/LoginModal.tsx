import { lazy, Suspense, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { config, uriconfig } from '#/framework/core/config';
import { t } from '#/framework/core/i18n';
import { showToast } from '#/framework/function/dialogs/toast';
import { Busy } from '#/framework/runtime/layout/Busy';
import { Words } from '#/framework/runtime/layout/Words';
import { Mask } from '#/framework/runtime/overlays/Mask';
import { showOverlay, type Overlay } from '#/framework/runtime/overlays/overlays';
import { useBackButton } from '#/framework/runtime/overlays/useBackButton';

/** The form's code is loaded while the user reads why it opens. */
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

/** A tap beside the form or the back button closes it, for a guest who would rather not sign in. */
function Ground({ children }: { children: ReactNode }) {
  useBackButton(LoginModal.hidden);
  return (
    <Mask onPress={LoginModal.hidden} style={styles.ground}>
      {children}
    </Mask>
  );
}

const Notice = () => (
  <Ground>
    <View accessibilityRole="alert" style={[styles.card, styles.notice]}>
      <Words style={styles.text}>{t('Login_hintOpenLogin')}</Words>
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
        // Taps on the card must not count as taps beside it.
        onStartShouldSetResponder={() => true}
        style={[styles.card, styles.form]}
      >
        <Words size="large" strong style={styles.title}>
          {t('Login_login')}
        </Words>
        <Suspense fallback={<Busy />}>
          <SignInForm takesCodes={uriconfig.initialRouteName !== 'login'} onSignedIn={finish} />
        </Suspense>
      </View>
    </Ground>
  );
}

const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#0008' },
  card: { width: '88%', borderRadius: 14, backgroundColor: 'white' },
  notice: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, paddingHorizontal: 20 },
  text: { flex: 1 },
  form: { gap: 12, padding: 20 },
  title: { paddingBottom: 4, textAlign: 'center' },
});
