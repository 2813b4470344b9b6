import { OrgFunc } from '#/framework/core/session';
import { StorageFunc } from '#/framework/function/StorageFunc';
import { inOrder } from '#/platform/inOrder';

/** What is searched for. Each has a history of its own. */
export type Sought = '商品' | '店铺';

export interface Searched {
  Fname: string;
}

const names: Record<Sought, string> = { 商品: 'searchHistory_goods', 店铺: 'searchHistory_shop' };
/** Members who share a phone have a history each, and guests another. */
const keyOf = (sought: Sought) => [names[sought], OrgFunc.userId()].filter(Boolean).join('_');
const length = 10;
const next = inOrder();

/** The history when nobody has searched yet, or it has been cleared. */
const none = () => ({ data: [] });

const read = async (key: string): Promise<Searched[]> => (await StorageFunc.getStorage({ key }).catch(none)).data;

/** The words searched last, the newest first. */
export function searchHistory(sought: Sought) {
  const key = keyOf(sought);
  return next(() => read(key));
}

/** Puts a word at the head of the history, in which it stands only once. */
export function rememberSearch(sought: Sought, Fname: string) {
  const key = keyOf(sought);
  return next(async () => {
    const others = (await read(key)).filter((entry) => entry.Fname !== Fname);
    const data = [{ Fname }, ...others].slice(0, length);
    await StorageFunc.setStorage({ key, data });
    return data;
  });
}

export function clearSearches(sought: Sought) {
  const key = keyOf(sought);
  return next(() => StorageFunc.removeStorage({ key }));
}
