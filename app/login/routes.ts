/*
 * Builds a table from route names to screens whose modules are loaded through `lazyScreen`.
 * Modules with a default export go through `entry`; the two sign-in screens are named exports of
 * one module and pick theirs themselves. Where a route has two spellings, both keys hold the same
 * object.
 */
import type { ComponentType } from 'react';
import { lazyScreen } from '#/framework/runtime/page/lazyScreen';

/**
 * Takes a function, not a promise: `import()` starts loading once evaluated, so a bare one would
 * load the screens along with this table.
 */
const entry = (load: () => Promise<{ default: ComponentType<any> }>) => ({
  screen: lazyScreen(async () => (await load()).default),
});

const ForgetPassword = entry(() => import('./ForgetPassword'));
const Register = entry(() => import('./Register'));
const UpdatePassword = entry(() => import('./UpdatePassword'));
const Policy = entry(() => import('./Policy'));

/** The app's own sign-in screens. Pages and the framework open some of them under either spelling. */
export const AppLoginRoutes = {
  login: { screen: lazyScreen(async () => (await import('./Login')).Login) },
  login2: { screen: lazyScreen(async () => (await import('./Login')).Login2) },
  forgetPassword: ForgetPassword,
  ForgetPassword,
  register: Register,
  Register,
  updatePassword: UpdatePassword,
  UpdatePassword,
  policy: Policy,
  Policy,
  BindPhone: entry(() => import('./BindPhone')),
  ScanCodeLogin: entry(() => import('./ScanCodeLogin')),
  SelectLanguage: entry(() => import('./SelectLanguage')),
};
