import { uriconfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';

/** A row as the server sends it: a group when `frestype` is "root" or "dir", else an entry. */
export interface MenuItem {
  fresguid: string;
  /** The group that holds the entry. */
  frespguid?: string;
  frestype?: string;
  /** The entry's place in the menu. Without one, or with 0, it comes last. */
  forder?: number;
  children?: MenuItem[];
  [field: string]: any;
}

const place = ({ forder }: MenuItem) => Number(forder) || Infinity;
const inPlace = (a: MenuItem, b: MenuItem) => (place(a) === place(b) ? 0 : place(a) - place(b));

/** The groups that have entries, with these in them. When the server sends groups already, they stay as they are. */
export function sortMenu(items: MenuItem[]): MenuItem[] {
  if (items[0]?.children) return items[0].children;
  const isGroup = ({ frestype = '' }: MenuItem) => ['root', 'dir'].includes(frestype);
  const groups = new Map(
    items.filter(isGroup).map((group) => [group.fresguid, { ...group, children: [], used: false }]),
  );
  const used = new Set<MenuItem>();
  for (const entry of items) {
    const group: MenuItem | undefined = isGroup(entry) ? undefined : groups.get(entry.frespguid ?? '');
    if (!group) continue;
    group.children!.push(entry);
    used.add(Object.assign(group, { used: true }));
  }
  for (const { children } of used) children!.sort(inPlace);
  return [...used].sort(inPlace);
}

/** The reply, with its rows as a menu in `sortedDataPack`. */
export async function getUserMenu() {
  const reply = await request({ url: uriconfig.userMenu, method: 'POST' });
  if (reply.status === 200) reply.sortedDataPack = sortMenu(reply.dataPack ?? []);
  return reply;
}
