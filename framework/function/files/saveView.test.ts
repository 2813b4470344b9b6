/*
 * Drives `saveView` through its four endings and checks that each reaches the member by one way
 * alone. Permission, capture and album are replaced, so each row only sets up what goes wrong.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { saveView } from '#/framework/function/files/saveView';
import { alert2, refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { pictures } from '#/platform/pictures';
import { standIns } from '#/platform/standIns';
import { captureView } from '#/platform/viewShot';

vi.mock('#/framework/function/permission/PermissionRationaleBox', () => ({}));
// With no factory given, Vitest turns the functions of this module into mocks that return
// undefined.
vi.mock('#/framework/runtime/overlays/Alert5');
vi.mock('#/framework/runtime/overlays/MessageManager', () => ({ MessageManager: { show: vi.fn() } }));
vi.mock('#/platform/pictures', () => ({ pictures: { saveToAlbum: vi.fn() } }));
vi.mock('#/platform/viewShot', () => ({ captureView: vi.fn(async () => '/cache/card.jpg') }));

beforeEach(() => {
  vi.clearAllMocks();
  standIns.reset();
});

// Each row gives the ending, the one mock that must be called, and the preparation. The rejections
// hold for one call, so they do not reach the next row.
it.each<[string, unknown, () => unknown]>([
  ['is saved', MessageManager.show, () => {}],
  ['cannot be captured', refuse, () => vi.mocked(captureView).mockRejectedValueOnce(new Error('hardware bitmap'))],
  ['finds no room', refuse, () => vi.mocked(pictures.saveToAlbum).mockRejectedValueOnce(new Error('full'))],
  ['may not be saved', alert2, () => standIns.preset('permissions.request', { status: 3 })],
])('tells the member once when a view %s', async (_how, told, prepare) => {
  prepare();
  // An empty ref is enough, since the mocked capture never looks at it.
  await saveView({ current: null });
  const ways = [MessageManager.show, refuse, alert2];
  // Keeps the ways that were called, so a second message of another kind fails the test too.
  expect(ways.filter((way) => vi.mocked(way).mock.calls.length)).toEqual([told]);
});
