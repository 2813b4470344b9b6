import { AppLoginRoutes } from '#/app/login/routes';
import { findRouteName, pages } from '#/start/pages';
import { AppLoginTexts } from '#/app/texts';
import { AppTheme } from '#/app/theme';
import { AppConfig, config } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { globals } from '#/framework/core/globals';
import { i18n } from '#/framework/core/i18n';
import { Routes } from '#/framework/routes';
import { loadFonts } from '#/framework/runtime/icons/fonts';
// They answer the core's hooks, and run though nothing here asks for them.
import '#/framework/runtime/overlays/MessageManager';
import '#/framework/runtime/navigation/signInScreen';
import '#/framework/screens/login/LoginModal';

interface RouteEntry {
  screen: any;
  options?: Record<string, any>;
}

/** Puts the loaded framework together with the app: fonts, theme, configuration, texts and routes. */
export function assemble(): [name: string, entry: RouteEntry][] {
  loadFonts();
  DefaultTheme.changeToTheme(AppTheme[AppTheme.default]);
  config.initial({
    isPageInRoute: (routeName) => routeName in pages,
    getScreen: (routeName) => pages[routeName]?.screen,
    findRouteName,
    logout: async (page) => (await import('#/app/login/AppLoginRequest')).AppLoginRequest.logout(page),
    logoutNoConfirm: async (page) => (await import('#/framework/function/signIn/LoginRequest')).LoginRequest._logout(page),
    buildId: 'ZhengShiHuanJing',
    logo: require('#/app/resource/logo.png'),
  });

  i18n.merge('zh', AppLoginTexts.zh);
  i18n.merge('en', AppLoginTexts.en);
  if (globals.LANG_PROJECT) i18n.merge(i18n.locale, globals.LANG_PROJECT);

  // Of two routes with one name the later holds.
  return Object.entries({ ...Routes, ...pages, ...AppLoginRoutes, ...AppConfig.extraRoutes });
}
