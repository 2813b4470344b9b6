import { StorageFunc } from '#/framework/function/StorageFunc';
import { inOrder } from '#/platform/inOrder';

/** What is searched for. Each has a history of its own. */
export type Sought = '商品' | '店铺';

export interface Searched {
  Fname: string;
}

const keys: Record<Sought, string> = { 商品: 'searchHistory_goods', 店铺: 'searchHistory_shop' };
const length = 10;
const next = inOrder();

/** Nobody has searched yet, or the history has been cleared. */
const none = () => ({ data: [] });

const read = async (sought: Sought): Promise<Searched[]> =>
  (await StorageFunc.getStorage({ key: keys[sought] }).catch(none)).data;

/** The words searched last, the newest first. */
export const searchHistory = (sought: Sought) => next(() => read(sought));

/** The word comes first from now on. It stands there once. */
export const rememberSearch = (sought: Sought, Fname: string) =>
  next(async () => {
    const others = (await read(sought)).filter((entry) => entry.Fname !== Fname);
    const data = [{ Fname }, ...others].slice(0, length);
    await StorageFunc.setStorage({ key: keys[sought], data });
    return data;
  });

export const clearSearches = (sought: Sought) => next(() => StorageFunc.removeStorage({ key: keys[sought] }));
