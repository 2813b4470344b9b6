import type { ComponentType } from 'react';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import JianKangShangCheng from '#/pages/APP/ShouYe/view/JianKangShangCheng';
import ShouYe from '#/pages/APP/ShouYe/view/ShouYe';

/** Screens by their route names. */
export type Screens = Record<string, { screen: ComponentType<any>; options?: Record<string, any> }>;

type Page = typeof ShouYe;

const screensOf = (...pages: Page[]): Screens =>
  Object.fromEntries(pages.map((Page) => [PublicUtils.parsePagePath(Page.declaration.viewPath!), { screen: Page }]));

/** The screens that the app opens with. Their code comes along with the app's own. */
export let firstScreens = screensOf(ShouYe, JianKangShangCheng);

let all: Screens | undefined;
let others: Promise<Screens> | undefined;

/** The table of all screens grows with every page: it loads after the first screen is drawn, or when somebody asks for it. */
export const allScreens = () =>
  (others ??= untilThere(() => import('#/start/allScreens')).then((collect) => (all = collect())));

/** The app opens with this page alone. Answers its route name. */
export async function openWith(load: () => Promise<{ default: Page }>) {
  firstScreens = screensOf(await untilThere(load));
  return Object.keys(firstScreens)[0];
}

/** Loads code without which nothing opens. While there is no network, it tries again and again. */
export async function untilThere<Code>(load: () => Promise<{ default: Code }>, pause = 1000): Promise<Code> {
  try {
    return (await load()).default;
  } catch (error) {
    console.warn(error);
    await new Promise((resolve) => setTimeout(resolve, pause));
    return untilThere(load, pause * 2);
  }
}

export const knownScreens = () => all ?? firstScreens;

export const findScreen = (routeName: string) => knownScreens()[routeName]?.screen;

/** The route of a page by its bare name; nothing when two modules have a page of that name. */
export function findRouteName(pageName: string) {
  const isIts = (routeName: string) => routeName.startsWith(`${pageName}_`) && routeName.length === pageName.length + 33;
  const found = Object.keys(knownScreens()).filter(isIts);
  return found.length === 1 ? found[0] : undefined;
}
