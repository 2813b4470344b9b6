import { allScreens, findRouteName, openWith } from '#/start/screens';
import { misnamed } from '#/framework/core/misnamed';
import { recordIn } from '#/framework/core/values/record';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { initialRouteName, navigate, navigationRef } from '#/framework/runtime/navigation/navigation';
import { onLink } from '#/platform/linking';

/** A text, a number or a truth value, and no address within the text. */
const isPlain = (value: unknown) => value !== Object(value) && !/[a-z]:|\/\//i.test(String(value));

/** What the app itself knows, and no link may tell: who the member is, and what he has paid. */
const known = ['phone', 'userId', 'payMoney'];

const plain = (given: unknown) =>
  Object.fromEntries(Object.entries(recordIn(given) ?? {}).filter(([name, value]) => isPlain(value) && !known.includes(name)));

/**
 * Anybody can make a link. So it says what a page shows, by plain values, and brings nothing that would be used there: no
 * rows, no answers to the page's questions, no codes, and no words to sign.
 */
function readParams(text: string | null) {
  const push = recordIn(recordIn(text)?.push);
  if (!push) return {};
  const { customData, targetDataSource, queryCdions } = push;
  const isAsking = Array.isArray(queryCdions) && /^\w+$/.test(targetDataSource);
  return {
    push: {
      ...(customData && { customData: plain(customData) }),
      ...(isAsking && { type: 'pushview', targetDataSource, queryCdions: queryCdions.map(plain) }),
    },
  };
}

/** What members send to friends, by the name in its address: `/render/1000001/pelv/H5/H5YaoQingHaoYou/index.html`. */
const sentPages = {
  H5ZiXunXiangQing: () => import('#/pages/APP/ShouYe/view/ZiXun_WenZhangXiangQingH5'),
  H5YaoQingHaoYou: () => import('#/pages/APP/GeRenZhongXin/H5YaoQingHaoYou/view/H5YaoQingHaoYou'),
};

function sentPage(address: string) {
  const name = /\/H5\/(\w+)\/index\.html$/.exec(new URL(address).pathname)?.[1] ?? '';
  return Object.hasOwn(sentPages, name) ? sentPages[name as keyof typeof sentPages] : undefined;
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
  if (!Object.hasOwn(screens, routeName)) return misnamed('/?open=', `no page ${open}, or more than one`);
  const params = readParams(query.get('params'));
  // An open page of that name goes on showing what it was told before: the link gets one of its own.
  if (hasBegun) navigate(routeName, params, 'push' in params ? 'push' : undefined);
  else linked = { name: routeName, params };
}

/** The opening of a link: an app that was started by one waits for it. */
export let opening: Promise<void> | undefined;

/** Whether the app shows only a page that a friend has sent: no screen lies beneath it, and the shop does not load. */
export let isAlone = false;

let linked: { name: string; params?: object } | undefined;
let hasBegun = false;

// Android may begin the app anew within one process: then the link has been opened.
navigationRef.addListener('ready', () => void (linked = undefined));

async function openAlone(page: NonNullable<ReturnType<typeof sentPage>>) {
  isAlone = true;
  linked = { name: await openWith(page) };
}

/** The screens that the app begins with: a link shows its own at once, and the first one lies beneath. */
export function beginning() {
  hasBegun = true;
  const name = initialRouteName();
  if (!linked) return [{ name }];
  return isAlone || linked.name === name ? [linked] : [{ name }, linked];
}

/** Opens the link that the app was started with, and those that reach it while it runs. */
export const followLinks = () =>
  onLink((address) => {
    // A page that a friend has sent stands alone only if the app begins with it.
    const page = hasBegun ? undefined : sentPage(address);
    opening = page ? openAlone(page) : openAddressed(address);
  });
