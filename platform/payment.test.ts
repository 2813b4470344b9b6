/*
 * Runs payments through both providers with preset outcomes and a faked `fetch`, then compares
 * what the caller gets with what the server was told. The setup before each test points
 * `notifyUrl` at a made-up address and clears presets and recorded calls, so no test depends on
 * another.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { alipay } from './alipay';
import { configure } from './payment';
import { standIns } from './standIns';
import { wechat } from './wechat';

const order = { number: 'ZF1' };
const server = vi.fn();

/** What the server was told, if anything. */
const told = () => server.mock.calls.map(([url, { body }]) => [url, JSON.parse(body).result]);
/**
 * JSON keeps only enumerable fields, so a rejected payment shrinks to its `errMsg`, as a page
 * would show it.
 */
const settled = (payment: Promise<any>) => payment.catch((error) => JSON.parse(JSON.stringify(error)));

beforeEach(() => {
  configure({ notifyUrl: 'http://mall/pay/notify' });
  // The reset also drops the rejecting `fetch` that a test may have set.
  vi.stubGlobal('fetch', server.mockReset().mockResolvedValue({ ok: true }));
  standIns.reset();
});
afterEach(() => vi.unstubAllGlobals());

describe('paying', () => {
  it.each([
    ['paid', '9000', 'requestPayment:ok', ['paid']],
    ['undecided', '9000', 'requestPayment:ok', []],
    ['failed', '4000', 'requestPayment:fail', ['failed']],
    ['cancelled', '6001', 'requestPayment:fail cancel', ['cancelled']],
  ])('%s', async (outcome, resultStatus, errMsg, results) => {
    standIns.preset('alipay.pay', outcome);
    expect(await alipay.pay(JSON.stringify(order))).toMatchObject({ resultStatus });
    standIns.preset('wechat.pay', outcome);
    expect(await settled(wechat.pay(order))).toEqual({ errMsg });
    // Each row pays twice, so each result is told twice. For "undecided" the list stays empty,
    // because `payThrough` returns before it notifies.
    expect(told()).toEqual([...results, ...results].map((result) => ['http://mall/pay/notify', result]));
  });

  it('does not count as paid when the server cannot be told', async () => {
    standIns.preset('wechat.pay', 'paid');
    // This stays in force for both payments below. The paid one fails with the notify error; the
    // cancelled one swallows that error and keeps its own message.
    server.mockRejectedValue(new TypeError('Failed to fetch'));
    expect(await settled(wechat.pay(order))).toEqual({ errMsg: '支付结果未能通知商家' });
    standIns.preset('wechat.pay', 'cancelled');
    expect(await settled(wechat.pay(order))).toEqual({ errMsg: 'requestPayment:fail cancel' });
  });

  it('refuses a text that is no order', async () => {
    expect(await settled(alipay.pay('ZF1'))).toEqual({ errMsg: '支付订单有误' });
  });
});
