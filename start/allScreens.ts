import type { ComponentType } from 'react';
import { AppLoginRoutes } from '#/app/login/routes';
import { firstScreens, type Screens } from '#/start/screens';
import { DarkPlace } from '#/framework/components/box/DarkScreen';
import { AppConfig } from '#/framework/core/config';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { Routes } from '#/framework/routes';
import { lazyScreen } from '#/framework/runtime/page/lazyScreen';

/**
 * All pages, found by the files under `pages/`: the file 'APP/ShouYe/view/ShouYe.tsx' is the page 'ShouYe' with the
 * view path 'pelv/APP/ShouYe/view/ShouYe'. A page's code is loaded when it is first opened.
 */
declare const require: {
  context(folder: string, deep: boolean, files: RegExp, mode: 'lazy'): {
    (file: string): Promise<{ default: ComponentType<any> }>;
    keys(): string[];
  };
};

const files = require.context('../pages', true, /\/view\/[^/]+\.tsx$/, 'lazy');

/** Pages that are dark from the first moment on, before their code is there to say so. */
const darkPages = ['JianKangShengHuo_XiangQing', 'JianKangShengHuo_ShouCangXiangQing', 'JianKangShengHuo_XiangQing_FenXiangYong'];
const isDark = (file: string) => darkPages.some((name) => file.endsWith(`/${name}.tsx`));

const pages = files.keys().map((file) => [
  PublicUtils.parsePagePath(file.replace(/^\./, 'pelv')),
  { screen: lazyScreen(async () => (await files(file)).default, isDark(file) ? DarkPlace : undefined) },
]);

/** All screens by their route names. Of two with one name, the later counts. */
export default (): Screens => ({
  ...Routes,
  ...Object.fromEntries(pages),
  ...firstScreens,
  ...AppLoginRoutes,
  ...AppConfig.extraRoutes,
});
