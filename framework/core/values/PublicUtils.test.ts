/*
 * Checks the display texts, route names, permission lookup and func unit replies of PublicUtils.
 * The clock is set to 14:05:09 on 3 May 2024 before each test, because list times are worded
 * relative to today. The permission list is state on the shared object, so the test that sets it
 * also clears it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PublicUtils } from '#/framework/core/values/PublicUtils';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 3, 14, 5, 9) });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test.each([
  ['2024-05-03 08:00:00', '08:00'],
  ['2024-01-02 08:00:00', '1月2日 08:00'],
  ['2023-01-02 08:00:00', '2023年1月2日 08:00'],
])('a list shows %s as %s', (time, text) => {
  expect(PublicUtils.formatDateStr(time)).toBe(text);
});

test.each([
  [45, '0分45秒'],
  [60, '1分0秒'],
  [125, '2分5秒'],
  [NaN, ''],
])('%d seconds last %s', (seconds, text) => {
  expect(PublicUtils.formatDuration(seconds)).toBe(text);
});

test.each([
  [7, 3, '007'],
  [12345, 3, '345'],
])('%d in %d digits is %s', (value, width, text) => {
  expect(PublicUtils.prefixInteger(value, width)).toBe(text);
});

test('both forms of a view path name one route', () => {
  const route = PublicUtils.parsePagePath('pelv.pro/APP.dir/ShouYe.moduledir/view.viewdir/JiaGe_Xin.mbv');
  expect(route).toMatch(/^JiaGe_Xin_[0-9a-f]{32}$/);
  // Both forms shrink to pelv/APP/ShouYe/view/JiaGe_Xin once each segment is cut at its first dot
  // and leading slashes go, hence one digest.
  expect(PublicUtils.parsePagePath('/pelv/APP/ShouYe/view/JiaGe_Xin.mbv')).toBe(route);
  // The mark is the MD5 digest of the bare path.
  expect(PublicUtils.parsePagePath('X.mbv')).toBe('X_02129bb861061d1a052c592e2dc6b383');
});

test('a list of functions restricts functions only', () => {
  expect(PublicUtils.hasFunctionPermission('a.func')).toBe(true);
  PublicUtils.AllFunctions = [{ resKey: '/b.func' }];
  const paths = ['a.func', 'b.func', 'a.page', '.func'];
  // The pattern needs a character before the dot, so ".func" counts as no function and passes, as
  // "a.page" does.
  expect(paths.map(PublicUtils.hasFunctionPermission)).toEqual([false, true, true, true]);
  // The lookup built from the list is kept once made, so clearing the list alone would leave the
  // restriction in force.
  PublicUtils.AllFunctions = PublicUtils.allFunctionInfo = undefined;
});

test.each([
  ['{"mform":"ShouYe.mbv","params":{"funcName":"首页"}}', { status: 1, page: 'ShouYe', func: { funcName: '首页' } }],
  ['{"mform":""}', { status: -1, err: 'mform is empty!' }],
  ['', { status: -1, err: '请求返回结果为空！' }],
  ['<html>', { status: -1, err: '<html>' }],
])('a func unit that answers %j', async (text, result) => {
  vi.stubGlobal('fetch', async () => new Response(text));
  const answer = PublicUtils.getIndependentFunc('/a.func', 'http://mall.test');
  // A rejection is turned into a value, so one matcher covers both outcomes.
  expect(await answer.catch((failure) => failure)).toMatchObject(result);
});
