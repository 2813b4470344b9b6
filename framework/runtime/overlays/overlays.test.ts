/*
 * Checks the drawing order in the `layers` store and the handles that `showOverlay` returns.
 */
import { expect, test } from 'vitest';
import { layers, showOverlay } from '#/framework/runtime/overlays/overlays';

const drawn = () => layers.get().map(({ content }) => content);

test('overlays lie in the order of their opening, the message bar above them all', () => {
  const bar = showOverlay('bar', { onTop: true });
  const login = showOverlay('login');
  const menu = showOverlay('menu');
  expect(drawn()).toEqual(['login', 'menu', 'bar']);

  login.update('login form');
  expect(drawn()).toEqual(['login form', 'menu', 'bar']);

  // Once the key is gone, a late `update` or a second `remove` matches no layer and changes
  // nothing.
  menu.remove();
  menu.update('late');
  menu.remove();
  expect(drawn()).toEqual(['login form', 'bar']);
  // `layers` is shared by the whole module, so the test empties it again.
  login.remove();
  bar.remove();
});
