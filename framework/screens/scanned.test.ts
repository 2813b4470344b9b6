/*
 * Checks what becomes of a scanned text: whether it counts as a browser's sign-in, and who
 * receives it otherwise. Navigation is mocked, but `cm` is real, so `handOver` finds the page
 * below by its route name. Every receiver writes to `takers`, which thus shows who got the text
 * and in which order.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { cm } from '#/framework/runtime/navigation/cm';
import { goBack, navigate } from '#/framework/runtime/navigation/navigation';
import { handOver, signInCode, type ScanParams } from '#/framework/screens/scanned';

vi.mock('#/framework/runtime/navigation/navigation', () => ({ goBack: vi.fn(), navigate: vi.fn() }));

// The refused texts fail at different steps: a leading space, another type, no uuid, and braces
// around something that is not JSON.
it.each([
  ['{"type":"qrLogin","uuid":"u1"}', 'u1'],
  [' {"type":"qrLogin","uuid":"u1"}', undefined],
  ['{"type":"other","uuid":"u1","note":"qrLogin"}', undefined],
  ['{"type":"qrLogin"}', undefined],
  ['{qrLogin}', undefined],
])('reads %s as the sign-in %s', (text, uuid) => expect(signInCode(text)).toBe(uuid));

const control = (name: string) => ({ onEndEditing: (text: string) => void takers.push(`${name} ${text}`) });
const takers: string[] = [];
const page = {
  search: control('search'),
  plain: {},
  row1: { code: control('code in row1') },
  take: (text: string) => void takers.push(`take ${text}`),
};
const scanCallback = (text: string) => void takers.push(`function ${text}`);

beforeEach(() => {
  vi.clearAllMocks();
  // Emptied in place, since the receivers hold on to this same array.
  takers.length = 0;
  cm.addPageRef('Goods', page);
  // Vitest runs the returned function after each test, so pages do not pile up in `cm`.
  return () => cm.popPageRef('Goods', page);
});

// A route with a `callback` shuts out `scanCallback`, even if the page has no such method. A route
// without one does not, as the case `Closed` shows.
it.each<[ScanParams, string[]]>([
  [{ routeName: 'Goods', id: 'search' }, ['search X']],
  [{ routeName: 'Goods', id: 'code', modelId: 'row1' }, ['code in row1 X']],
  [{ routeName: 'Goods', id: 'search', callback: 'take' }, ['search X', 'take X']],
  [{ scanCallback }, ['function X']],
  [{ routeName: 'Closed', id: 'search', scanCallback }, ['function X']],
  [{ routeName: 'Goods', callback: 'missing', scanCallback }, []],
  [{ routeName: 'Goods', id: 'plain' }, []],
  [{}, []],
])('hands a text over to %j', (params, expected) => {
  handOver('X', params);
  expect(goBack).toHaveBeenCalledTimes(1);
  expect(takers).toEqual(expected);
  if (expected.length) expect(navigate).not.toHaveBeenCalled();
  else expect(navigate).toHaveBeenCalledWith('ScanResultViewer', { content: 'X' });
});
