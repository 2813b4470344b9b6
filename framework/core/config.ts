/** Everything the app is told about its deployment, and the hooks that the app gives to the framework. */

interface ScreenDescriptor {
  routeName: string;
  params?: Record<string, any>;
  options?: Record<string, any>;
  /** 'navigation' opens the login screen above the current page; anything else starts the stack anew with it. */
  navigationType?: string;
}

interface AppConfiguration {
  projectName: string;
  serverUrl: string;
  url: string;
  initialScreen?: ScreenDescriptor;
  loginScreen?: ScreenDescriptor;
  defaultScreen?: ScreenDescriptor;
  initialRouteName?: string;
  defaultsy?: string;
  enableMultiLanguage?: boolean;
  defaultLocale?: string;
  locale?: string;
  jim?: { server?: string; port?: number } & Record<string, any>;
  afterLogin?: () => void;
  extraRoutes?: Record<string, any>;
  [key: string]: any;
}

/** The app's configuration. `app/config.ts` fills it before anything else runs. */
export const AppConfig = {} as AppConfiguration;

/**
 * The framework's own copy, filled once while the routes are assembled.
 * Read it when you act, never while a module loads: it is still empty then.
 */
export const uriconfig: Record<string, any> = { getVerificationCode: '', projectName: '' };

interface FrameworkSettings {
  /** The built-in login modal, set by the module that draws it. */
  LoginModal: { show(): void; hidden(): void; isShowing(): boolean };
  isPageInRoute(routeName: string): boolean;
  getScreen(routeName: string): any;
  /** The route name of the page with this bare name, when there is just one. */
  findRouteName(pageName: string): string | undefined;
  getCustomIcon(icon: Record<string, any>): any;
  logout(page?: any): void;
  logoutNoConfirm(page?: any): void;
  buildId?: string;
  logo?: any;
  baiduMapKey: string;
}

type InitialOptions = Partial<FrameworkSettings>;

const nothing = () => {};

export const config: FrameworkSettings & { initial(options: InitialOptions): void } = {
  LoginModal: { show: nothing, hidden: nothing, isShowing: () => false },
  isPageInRoute: () => false,
  getScreen: () => '',
  findRouteName: () => undefined,
  getCustomIcon: () => undefined,
  logout: nothing,
  logoutNoConfirm: nothing,
  buildId: undefined,
  logo: undefined,
  baiduMapKey: '',

  initial(options) {
    config.isPageInRoute = options.isPageInRoute!;
    config.getScreen = options.getScreen!;
    if (options.findRouteName) config.findRouteName = options.findRouteName;
    config.buildId = options.buildId;
    config.logo = options.logo;
    if (options.getCustomIcon) config.getCustomIcon = options.getCustomIcon;
    if (options.logout) config.logout = options.logout;
    if (options.logoutNoConfirm) config.logoutNoConfirm = options.logoutNoConfirm;
    if (options.baiduMapKey) config.baiduMapKey = options.baiduMapKey;
  },
};
