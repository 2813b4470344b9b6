/*
 * Checks which text reaches the platform's alert and which failures are reported at all, by the
 * calls that standIns records.
 */
import { beforeEach, expect, test } from 'vitest';
import { HttpError } from '#/framework/core/http';
import { alert, alertFailure } from '#/framework/runtime/overlays/Alert5';
import { standIns } from '#/platform/standIns';

beforeEach(() => standIns.reset());

const shown = () => standIns.calls.map((call) => call.arguments);

// 0 must stay '0': just null and undefined become an empty text.
test.each([
  ['a text', '保存成功', '保存成功'],
  ['a number', 0, '0'],
  ['nothing', undefined, ''],
  ['a record, as JSON', { count: 3 }, '{"count":3}'],
  ['a refusal, without its secrets', { status: 500, msg: '余额不足', token: 'secret' }, '余额不足'],
  ['an error', new Error('broken'), 'broken'],
])('shows %s', (_, message, text) => {
  alert('提示', message);
  expect(shown()).toEqual([['提示', text]]);
});

test("reports a handler's error once, but nothing that the member knows", () => {
  const error = new TypeError('x is not a function');
  alertFailure({ status: 500, msg: '余额不足' });
  alertFailure(new HttpError('Request failed with status code 500'));
  alertFailure(Object.assign(new Error('User cancelled'), { code: 'cancel' }));
  // The same error object comes twice, as from two nested attend calls, and is remembered after
  // the first. The failures above open no dialog: a plain record, an HttpError and a cancelled
  // choice.
  for (let attendants = 0; attendants < 2; attendants++) alertFailure(error);
  expect(shown()).toEqual([['错误', '类型:TypeError \n 详情: x is not a function']]);
});
