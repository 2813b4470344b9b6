import type { ComponentType } from 'react';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import JianKangShangCheng from '#/pages/APP/ShouYe/view/JianKangShangCheng';
import ShouYe from '#/pages/APP/ShouYe/view/ShouYe';

/** Screens by their route names. */
export type Screens = Record<string, { screen: ComponentType<any>; options?: Record<string, any> }>;

/** What the app opens with comes along with it. */
export const firstScreens: Screens = Object.fromEntries(
  [ShouYe, JianKangShangCheng].map((Page) => [PublicUtils.parsePagePath(Page.declaration.viewPath!), { screen: Page }]),
);

let known = firstScreens;
let others: Promise<Screens> | undefined;

/** The table of all screens grows with every page: it comes after the first picture, or when somebody asks for it. */
export const allScreens = () => (others ??= load());

/** Nothing opens without it, so whoever has no network gets it as soon as there is one. */
async function load(pause = 1000): Promise<Screens> {
  try {
    known = (await import('#/start/allScreens')).default;
    return known;
  } catch (error) {
    console.warn(error);
    await new Promise((resolve) => setTimeout(resolve, pause));
    return load(pause * 2);
  }
}

export const knownScreens = () => known;

export const findScreen = (routeName: string) => known[routeName]?.screen;

/** The route of a page by its bare name; nothing when two modules have a page of that name. */
export function findRouteName(pageName: string) {
  const isIts = (routeName: string) => routeName.startsWith(`${pageName}_`) && routeName.length === pageName.length + 33;
  const found = Object.keys(known).filter(isIts);
  return found.length === 1 ? found[0] : undefined;
}
