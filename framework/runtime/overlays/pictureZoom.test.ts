/*
 * Checks the arithmetic of zooming, settling and swiping on plain numbers, with offsets counted
 * from the frame's middle.
 */
import { expect, test } from 'vitest';
import { afterSwipe, settle, whole, zoom } from '#/framework/runtime/overlays/pictureZoom';

const frame = { width: 400, height: 800 };
const landscape = { width: 2000, height: 1000 };

test('what lies under the fingers stays there while the picture grows', () => {
  const point = { x: 50, y: -100 };
  // Doubling gives x = 50 - 40 * 2 = -30 and y = -100 + 100 * 2 = 100.
  const { scale, x, y } = zoom({ scale: 1, x: 10, y: 0 }, 2, point);
  const before = { x: point.x - 10, y: point.y };
  expect({ x: x + before.x * scale, y: y + before.y * scale }).toEqual(point);
});

test.each([
  ['a picture smaller than the frame returns to its middle', { scale: 0.8, x: 30, y: 90 }, whole],
  ['an enlarged one keeps its edge at the frame', { scale: 2, x: 999, y: 50 }, { scale: 2, x: 200, y: 0 }],
  ['it grows only so far', { scale: 9, x: 0, y: 0 }, { scale: 4, x: 0, y: 0 }],
])('%s', (_, placement, settled) => {
  // The picture fits at 400 by 200. At scale 2 it is 800 by 400, which leaves 200 of play sideways
  // and none vertically.
  expect(settle(placement, landscape, frame)).toEqual(settled);
});

test.each([
  ['a short slow swipe comes back', 1, -60, 0, 1],
  ['a long one turns', 1, -200, 0, 2],
  ['a quick one turns', 1, 60, 0.8, 0],
  ['one that turns round comes back', 1, 60, -0.8, 1],
  ['there is nothing before the first', 0, 300, 1, 0],
  ['there is nothing after the last', 2, -300, -1, 2],
])('%s', (_, index, dx, speed, next) => {
  // A swipe turns beyond 400 / 3, about 133, or above speed 0.3 in the direction of `dx`.
  expect(afterSwipe(index, 3, dx, speed, 400)).toBe(next);
});
