import { config, uriconfig } from '#/framework/core/config';
import { isServedBy } from '#/framework/core/servers';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { isRoute, navigate } from '#/framework/runtime/navigation/navigation';
import { onLink } from '#/platform/linking';

/** Anybody can make a link: it says what is shown, and leads to no server but the app's own. */
function leadsAway(text: string) {
  try {
    return !isServedBy(new URL(text, uriconfig.url).href);
  } catch {
    return true;
  }
}

function readParams(text: string | null) {
  try {
    return JSON.parse(text || '{}', (_name, value) => (typeof value === 'string' && leadsAway(value) ? undefined : value));
  } catch {
    return {};
  }
}

/**
 * An address opens any screen: `/?open=WoDeDiZhi&params={"push":{"customData":{"typePage":"待付款详情"}}}` in a browser,
 * the same behind `pelv:` on a phone. `open` is a route name, a view path or a page's name.
 */
function openAddressed(address: string) {
  const query = new URL(address).searchParams;
  const open = query.get('open');
  if (!open) return;
  const routeName = open.includes('/') ? PublicUtils.parsePagePath(open) : (config.findRouteName(open) ?? open);
  if (isRoute(routeName)) navigate(routeName, readParams(query.get('params')));
}

let isFollowing = false;

/** Opens what the app was started with, and what it is sent while it runs. */
export function followLinks() {
  if (!isFollowing) onLink(openAddressed);
  isFollowing = true;
}
