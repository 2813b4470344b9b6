/*
 * Puts a flat list of rows through `sortMenu` and reads each group back as one text.
 */
import { expect, it } from 'vitest';
import { sortMenu, type MenuItem } from '#/framework/function/userMenu';

it('puts entries into their groups, each in its place', () => {
  const item = (fresguid: string, frestype: string, forder: number, frespguid?: string) => ({
    fresguid,
    frestype,
    forder,
    frespguid,
  });
  const menu = sortMenu([
    item('A', 'dir', 0),
    item('B', 'root', 2),
    item('empty', 'dir', 1),
    item('a1', 'func', 5, 'A'),
    item('b1', 'func', 0, 'B'),
    item('b2', 'func', 1, 'B'),
    item('x', 'func', 1, 'nowhere'),
  ]);
  const drawn = menu.map(
    ({ fresguid, children }: MenuItem) => `${fresguid}: ${children!.map((entry) => entry.fresguid)}`,
  );
  // An order of 0 counts as last, so b2 precedes b1 and B precedes A. `empty` holds nothing and
  // `x` names an unknown group: both drop out.
  expect(drawn).toEqual(['B: b2,b1', 'A: a1']);
});
