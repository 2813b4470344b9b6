import type { ComponentType } from 'react';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { lazyScreen } from '#/framework/lazyScreen';
import JianKangShangCheng from '#/pages/APP/ShouYe/view/JianKangShangCheng';
import ShouYe from '#/pages/APP/ShouYe/view/ShouYe';

/**
 * All pages, found by the files under `pages/`: the file 'APP/ShouYe/view/ShouYe.tsx' is the page 'ShouYe' with the
 * view path 'pelv/APP/ShouYe/view/ShouYe'. A page's code is loaded when it is first opened; what the app opens with
 * comes along with it.
 */
declare const require: {
  context(folder: string, deep: boolean, files: RegExp, mode: 'lazy'): {
    (file: string): Promise<{ default: ComponentType<any> }>;
    keys(): string[];
  };
};

const files = require.context('../pages', true, /\/view\/[^/]+\.tsx$/, 'lazy');

const atHand = new Map([ShouYe, JianKangShangCheng].map((Page) => [Page.declaration.viewPath, Page]));

/** Pages by their route names. */
export const pages: Record<string, { screen: ComponentType<any> }> = {};
const routeNames: Record<string, string[]> = {};

for (const file of files.keys()) {
  const viewPath = `pelv/${file.replace(/^\.\//, '').replace(/\.tsx$/, '')}`;
  const name = viewPath.split('/').pop()!;
  const routeName = PublicUtils.parsePagePath(viewPath);
  pages[routeName] = { screen: atHand.get(viewPath) ?? lazyScreen(async () => (await files(file)).default) };
  (routeNames[name] ??= []).push(routeName);
}

/** The route of a page by its bare name; nothing when two modules have a page of that name. */
export function findRouteName(pageName: string) {
  const found = routeNames[pageName] ?? [];
  return found.length === 1 ? found[0] : undefined;
}
