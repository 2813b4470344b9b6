import { config } from '#/framework/core/config';
import { PublicUtils } from '#/framework/core/values/PublicUtils';

/** The open pages by route name, in the order in which they opened. */
const pages = new Map<string, any[]>();

export const cm = {
  addPageRef(routeName: string, page: any) {
    pages.set(routeName, [...cm.getPageRefs(routeName), page]);
  },

  popPageRef(routeName: string, page: any) {
    const rest = cm.getPageRefs(routeName).filter((other) => other !== page);
    if (rest.length) pages.set(routeName, rest);
    else pages.delete(routeName);
  },

  /** The page of that name that opened last. */
  getPageRef: (routeName: string) => cm.getPageRefs(routeName).at(-1),
  getPageWithRouteName: (routeName: string) => cm.getPageRef(routeName),
  getPageRefs: (routeName: string): any[] => pages.get(routeName) ?? [],
};

/** A page's route name, from its view path, its bare name or the route name itself. */
export function routeNameOf(target: string) {
  if (target.includes('/')) return PublicUtils.parsePagePath(target);
  return config.isPageInRoute(target) ? target : (config.findRouteName(target) ?? target);
}

/** The open page of that name. */
export const findPage = (name: string) => cm.getPageRef(routeNameOf(name));

/** Lines and grounds that controls share. */
export const Colors = {
  lineColor: '#e6e6e6',
  white: '#ffffff',
  backgroundColor: '#f5f5f7',
};
