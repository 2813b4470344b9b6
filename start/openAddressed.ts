import { allScreens, findRouteName } from '#/start/screens';
import { uriconfig } from '#/framework/core/config';
import { isServedBy } from '#/framework/core/servers';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { initialRouteName, navigate } from '#/framework/runtime/navigation/navigation';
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
async function openAddressed(address: string) {
  const query = new URL(address).searchParams;
  const open = query.get('open');
  if (!open) return;
  const screens = await allScreens();
  const routeName = open.includes('/') ? PublicUtils.parsePagePath(open) : (findRouteName(open) ?? open);
  if (!(routeName in screens)) return;
  const params = readParams(query.get('params'));
  if (hasBegun) navigate(routeName, params);
  else linked = { name: routeName, params };
}

/** What is being opened: an app that was started by a link waits for it. */
export let opening: Promise<void> | undefined;

let linked: { name: string; params: object } | undefined;
let hasBegun = false;

/** The screens that the app begins with: a link shows its own at once, and the first one lies beneath. */
export function beginning() {
  hasBegun = true;
  const name = initialRouteName();
  if (!linked) return [{ name }];
  return linked.name === name ? [linked] : [{ name }, linked];
}

/** Opens what the app was started with, and what it is sent while it runs. */
export const followLinks = () => onLink((address) => void (opening = openAddressed(address)));
