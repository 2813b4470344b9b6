/*
 * Checks which screens the app begins with when a link has opened it, and that the link is
 * forgotten once navigation reports ready.
 */
import { expect, it, vi } from 'vitest';
import { beginning, followLinks, opening } from './openAddressed';

/**
 * Hoisted, because the mock factories below run before ordinary constants exist. It keeps the
 * listener that openAddressed registers on import, so the test can call it.
 */
const stack = vi.hoisted(() => ({ mounted: () => {} }));
vi.mock('#/framework/runtime/navigation/navigation', () => ({
  initialRouteName: () => 'home',
  navigationRef: { addListener: (_name: 'ready', mounted: () => void) => void (stack.mounted = mounted) },
}));
vi.mock('#/start/screens', () => ({ allScreens: async () => ({ list: {} }), findRouteName: () => 'list' }));
vi.mock('#/platform/linking', () => ({ onLink: (listener: (address: string) => void) => listener('pelv://app/?open=List') }));

it('begins with the screen of a link, and without it when Android begins the app anew', async () => {
  followLinks();
  await opening;
  const routes = () => beginning().map(({ name }) => name);
  // What is drawn may be drawn again before it stands.
  expect([routes(), routes()]).toEqual([['home', 'list'], ['home', 'list']]);
  stack.mounted();
  expect(routes()).toEqual(['home']);
});
