/*
 * Checks the two pure calculations of measures.ts with tables of cases: the room kept for a
 * picture, and the place of a message's menu. The expected numbers follow from the limits and gaps
 * in that file, so a change there moves them.
 */
import { expect, it } from 'vitest';
import { menuPlace, shownSize } from '#/framework/jim/cell/measures';

it.each([
  ['a wide picture', { width: 1000, height: 500 }, [160, 80]],
  ['a long one', { width: 500, height: 3000 }, [44, 240]],
  ['a small one', { width: 60, height: 90 }, [60, 90]],
  ['texts for numbers', { width: '320', height: '320' }, [160, 160]],
  ['nonsense', { width: -1, height: 'x' }, [100, 80]],
  ['nothing', undefined, [100, 80]],
])('keeps room for %s', (_what, extras, [width, height]) => {
  expect(shownSize(extras)).toEqual({ width, height });
});

const screen = { x: 0, y: 24, width: 360, height: 616 };
const menu = { width: 180, height: 70 };

// The tall bubble is seen from 24 to 640, so its middle is 332 and a menu 70 high starts at 297.
it.each([
  ['over a bubble', { x: 60, y: 300, width: 200, height: 40 }, { side: 'above', top: 220, left: 70, arrow: 90 }],
  ['under one at the top', { x: 60, y: 60, width: 200, height: 40 }, { side: 'below', top: 110 }],
  ['within one that fills the screen', { x: 60, y: -400, width: 200, height: 1500 }, { side: undefined, top: 297 }],
  ['within the screen, its arrow on a short bubble', { x: 310, y: 300, width: 40, height: 40 }, { left: 170, arrow: 160 }],
])('puts the menu %s', (_where, bubble, place) => {
  expect(menuPlace(bubble, menu, screen)).toMatchObject(place);
});
