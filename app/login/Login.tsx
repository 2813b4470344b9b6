/*
 * Builds two sign-in pages from the framework's `signInPage`, both with the same language button
 * at their foot.
 */
import { StyleSheet } from 'react-native';
import { quietColor } from '#/app/colors';
import { Icon5, PressArea, Words } from '#/framework/components';
import { uriconfig } from '#/framework/core/config';
import { i18n } from '#/framework/core/i18n';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { signInPage } from '#/framework/screens/login/Login';

/**
 * Shown only where `enableMultiLanguage` is set. The element is created once, when the module
 * loads, but the setting and the locale are read whenever it renders. The locale `en` reads
 * "English", every other one "中文".
 */
const Language = () =>
  uriconfig.enableMultiLanguage && (
    <PressArea onPress={() => navigate('SelectLanguage')} style={styles.language}>
      <Icon5 type="ii" name="language" size={18} color={quietColor} />
      <Words quiet>{i18n.locale === 'en' ? 'English' : '中文'}</Words>
      <Icon5 systemIcon="arrowDown" size={14} color={quietColor} />
    </PressArea>
  );

/** The sign-in of a deployment that names no page for it: the framework's, with a button that leads to the languages. */
export const Login = signInPage({ foot: <Language /> });
/**
 * Unlike `Login`, this one passes `takesCodes` and a hint of its own for the phone field.
 */
export const Login2 = signInPage({ takesCodes: true, phoneHint: 'Login_inputPhone', foot: <Language /> });

const styles = StyleSheet.create({
  language: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: 6, minHeight: 40 },
});
