import { findRouteName, findScreen } from '#/start/screens';
import { AppLoginTexts } from '#/app/texts';
import { AppTheme } from '#/app/theme';
import { config } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { globals } from '#/framework/core/globals';
import { i18n } from '#/framework/core/i18n';
import { loadFonts } from '#/framework/runtime/icons/fonts';
// These modules fill the core's hooks when they load: nothing here uses them otherwise.
import '#/framework/runtime/overlays/MessageManager';
import '#/framework/runtime/navigation/signInScreen';
import '#/framework/screens/login/LoginModal';

/** Puts the loaded framework together with the app: fonts, theme, configuration and texts. */
export function assemble() {
  loadFonts();
  DefaultTheme.changeToTheme(AppTheme[AppTheme.default]);
  config.initial({
    isPageInRoute: (routeName) => !!findScreen(routeName),
    getScreen: findScreen,
    findRouteName,
    logout: async (page) => (await import('#/app/login/AppLoginRequest')).AppLoginRequest.logout(page),
    logoutNoConfirm: async (page) => (await import('#/framework/function/signIn/LoginRequest')).LoginRequest._logout(page),
    buildId: 'ZhengShiHuanJing',
    logo: require('#/app/resource/logo.png'),
  });

  i18n.merge('zh', AppLoginTexts.zh);
  i18n.merge('en', AppLoginTexts.en);
  if (globals.LANG_PROJECT) i18n.merge(i18n.locale, globals.LANG_PROJECT);
}
