/*
 * Runs whole payments through `payOnline` with a mocked server, preset provider answers and fake
 * time, and checks the outcome together with what the member is shown. Before each test the shared
 * `order`, `states` and `said` go back to a payment that the first poll confirms, and a test
 * changes what it is about. One mocked `request` answers both the pay order and the polls. Polling
 * moves on when a test advances the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { hooks } from '#/framework/core/hooks';
import { HttpError } from '#/framework/core/http';
import { t } from '#/framework/core/i18n';
import { request, type FuncReply, type RequestDescription } from '#/framework/core/request';
import { payOnline, type Payment } from '#/pages/shared/paying/payOnline';
import { configure } from '#/platform/payment';
import { standIns } from '#/platform/standIns';

vi.mock('#/framework/core/request');
// Vitest hoists this call above the imports. That works because `said` is not read until an alert
// is shown. The last button is pressed at once, so a dialog that waits to be read cannot hold up a
// payment.
vi.mock('#/platform/alert', () => ({
  alert(title: string, message = '', buttons?: { onPress?: () => void }[]) {
    said.push(message || title);
    buttons?.at(-1)?.onPress?.();
  },
}));

/** Everything that the member sees, in order; "…" is the end of a busy sign. */
const said: string[] = [];
/** How the server answers each poll in turn; the last answer stays. */
let states: (Partial<FuncReply> | Error)[];
let order: FuncReply | Error;
let page: any;

/**
 * The first request is the pay order, the rest are polls. This holds for one payment after the
 * mock was reset.
 */
const polls = () => vi.mocked(request).mock.calls.length - 1;

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', vi.fn().mockResolvedValue({ ok: true }));
  configure({ notifyUrl: 'http://mall/pay/notify' });
  standIns.reset();
  said.length = 0;
  hooks.showMessage = (message) => void said.push(`bar: ${message}`);
  // A new object for each test, since `payOnline` remembers by page object who is paying.
  page = {
    isRemoved: false,
    whileBusy(step: () => Promise<unknown>, title: string) {
      said.push(title);
      // The end is noted after a failed step too, as a busy sign must also vanish then.
      return step().finally(() => said.push('…'));
    },
  };
  order = { success: true, FNUMBER: 'CZ1', payOrderJsonStr: '{"number":"ZF1"}' };
  states = [{ state: '1' }];
  vi.mocked(request).mockReset().mockImplementation(async (description: string | RequestDescription) => {
    const { url, data } = description as { url: string; data?: { payType?: string } };
    // Without a `number`, the order and the polls go to the same operation, so the address cannot
    // tell them apart. `payType` can: the order always carries it, even if empty, and the polls do
    // not.
    const isOrder = url.includes('?ftype=3') && data?.payType !== undefined;
    const reply = isOrder ? order : states.length > 1 ? states.shift()! : states[0]!;
    if (reply instanceof Error) throw reply;
    return reply;
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Has no `number`, so the server is polled with `state`. A test that passes `says` replaces the
 * whole object, the words for 'paid' included.
 */
const pay = (more: Partial<Payment> = {}) =>
  payOnline(page, 'Mall/Till/Till', 3, {
    way: '0',
    busy: '正在提交',
    order: { Fmoney: '5' },
    state: { dotype: 'check' },
    says: { paid: '充值成功！' },
    ...more,
  });

/**
 * Two minutes outlast the longest polling, which gives up at the 61st tick. The async variant also
 * lets promises settle between timers, without which no poll would see its answer.
 */
const minutesLater = async (payment: Promise<string>) => {
  await vi.advanceTimersByTimeAsync(120_000);
  return payment;
};

test.each([
  ['wechat', 'paid', 'paid', ['充值成功！']],
  ['wechat', 'undecided', 'paid', ['充值成功！']],
  ['wechat', 'cancelled', 'cancelled', ['用户取消支付']],
  ['wechat', 'failed', 'broken', []],
  ['alipay', 'paid', 'paid', ['充值成功！']],
  ['alipay', 'cancelled', 'cancelled', ['用户取消支付']],
  ['alipay', 'failed', 'unpaid', []],
  ['alipay', { errMsg: '未安装' }, 'broken', ['调用支付失败-{"errMsg":"未安装"}']],
])('%s answers %o: %s', async (provider, answer, outcome, notices) => {
  if (typeof answer === 'string') standIns.preset(`${provider}.pay`, answer);
  else standIns.preset(`${provider}.pay`, Object.assign(new Error(), answer));
  expect(await minutesLater(pay({ way: provider === 'wechat' ? '0' : '1' }))).toBe(outcome);
  expect(said).toEqual(['正在提交', '…', '支付中请稍候...', '…', ...notices]);
  // A provider that reports a cancelled, unpaid or broken payment ends it without a question to
  // the server.
  expect(polls()).toBe(outcome === 'paid' ? 1 : 0);
});

test('a whole sentence about a failed payment has no reason behind it', async () => {
  standIns.preset('alipay.pay', Object.assign(new Error(), { errMsg: '未安装' }));
  await minutesLater(pay({ way: '1', says: { broken: { bar: '请重新支付！' } } }));
  expect(said.at(-1)).toBe('bar: 请重新支付！');
});

test('asks for the order and then for its state with what the server needs', async () => {
  standIns.preset('wechat.pay', 'paid');
  await minutesLater(pay());
  expect(vi.mocked(request).mock.calls).toMatchObject([
    [{ method: 'POST', data: { Fmoney: '5', payType: '0', jscode: '' } }],
    [{ method: 'POST', data: { FNUMBER: 'CZ1', dotype: 'check' }, ignoreError: true }],
  ]);
});

const open = { state: '2' };
const broken = new Error('网络请求失败');
const late = '支付超时，未收到支付成功通知，请稍候刷新订单列表！';
// Failed polls use up the sixty questions but not the thirty answers, hence 60 polls without a
// network and 30 with open answers. The state is looked at before the answer is counted, so a
// thirtieth answer that says paid still wins.
test.each([
  ['a number for a state', [open, open, { state: 1 }], 'paid', 3, '充值成功！'],
  ['a failed payment', [{ state: 0, message: '余额不足' }], 'failed', 1, '支付异常：余额不足'],
  ['failed polls', [broken, open, broken, { state: '1' }], 'paid', 4, '充值成功！'],
  ['thirty open answers', [open], 'late', 30, late],
  ['no network at all', [broken], 'late', 60, late],
  ['the last answer', [...Array(29).fill(open), { state: '1' }], 'paid', 30, '充值成功！'],
])('takes %s', async (_what, answers, outcome, count, notice) => {
  standIns.preset('wechat.pay', 'paid');
  // Copied because the mock shifts answers out of `states`, which would empty the table's own
  // arrays.
  states = [...answers];
  expect(await minutesLater(pay())).toBe(outcome);
  expect(polls()).toBe(count);
  expect(said).toEqual(['正在提交', '…', '支付中请稍候...', '…', notice]);
});

test('failed polls can count as well, and whoever shows the money is told when it has moved', async () => {
  standIns.preset('wechat.pay', 'paid');
  const onPaid = vi.fn();
  states = [broken];
  expect(await minutesLater(pay({ countsFailures: true, onPaid }))).toBe('late');
  expect([polls(), onPaid.mock.calls.length]).toEqual([30, 0]);

  standIns.preset('wechat.pay', 'paid');
  states = [...Array(29).fill(broken), { state: '1' }];
  const payment = pay({ countsFailures: true, onPaid });
  // By now the pay order has arrived. Had the page gone before that, the payment would end without
  // calling the provider, and `onPaid` would not run.
  await vi.advanceTimersByTimeAsync(1500);
  page.isRemoved = true;
  expect(await minutesLater(payment)).toBe('dropped');
  expect(onPaid).toHaveBeenCalledOnce();
});

// With a `number`, a lost answer leads to up to ten questions, and the first that is answered
// decides. State 1 means paid; any other falls back to the failed order request; ten failures
// leave it unknown.
test.each([
  ['the wallet has paid', [broken, { state: '1' }], 'paid', '充值成功！'],
  ['it has not', [open], 'unanswered', 'bar: 网络请求失败'],
  ['nobody can tell', [broken], 'unknown', expect.stringContaining('不会重复扣除')],
])('asks when the answer of the wallet gets lost: %s', async (_what, answers, outcome, notice) => {
  order = new HttpError('网络请求失败');
  states = [...answers];
  expect(await minutesLater(pay({ number: 'D1,D2', says: { paid: '充值成功！', unanswered: { bar: '' } } }))).toBe(outcome);
  expect(said.at(-1)).toEqual(notice);
});

test.each([
  ['1', 'paid', '订单已支付成功。本次付款：款项已原路退回'],
  ['2', 'failed', '支付异常：款项已原路退回'],
])('money that goes back says so, whether another phone has paid or not: %s', async (state, outcome, notice) => {
  // `wechatpay` sends the payment on to the provider. Without it, a reply to a payment with a
  // `number` counts as paid already.
  order = { success: true, wechatpay: true, FNUMBER: 'ZF1', payOrderJsonStr: '{"number":"ZF1"}' };
  standIns.preset('wechat.pay', 'paid');
  states = [{ state: '0', message: '款项已原路退回' }, { state }];
  expect(await minutesLater(pay({ number: 'D1', says: {} }))).toBe(outcome);
  expect(said.at(-1)).toBe(notice);
  // The first question names the pay order from the reply, ZF1. After its state 0 the second names
  // what is being paid, D1, and state 1 there turns the failure into 'returned', which the page
  // gets as 'paid'.
  const asked = vi.mocked(request).mock.calls.slice(1).map(([{ url }]: any) => new URL(url, 'http://mall').searchParams.get('FNUMBER'));
  expect(asked).toEqual(['ZF1', 'D1']);
});

// Each row ends before a provider is called. The wanted password has no usual words, so the end of
// the busy sign stays last.
test.each([
  ['a settled order', { success: true }, { number: 'D1' }, 'paid', '充值成功！'],
  ['a wanted password', { success: false, showPwd: true, msg: '密码错误' }, {}, 'password', '…'],
  ['a refusal', { success: false, msg: '库存不足' }, { says: { refused: { bar: '' } } }, 'refused', 'bar: 库存不足'],
  ['an order that cannot be read', { success: true }, { says: { unanswered: false } }, 'refused', t('Request_serverFailed')],
  // The sign-in is asked for above the page, and nothing hides it.
  ['a sign-in that has ended', new HttpError('请先登录', { status: 401, data: {} }), {}, 'dropped', '…'],
] as const)('pays nothing online for %s', async (_what, reply, settings, outcome, notice) => {
  order = reply;
  expect(await minutesLater(pay(settings))).toBe(outcome);
  expect(standIns.calls.filter(({ name }) => name.endsWith('.pay'))).toEqual([]);
  expect(said.at(-1)).toBe(notice);
});

test('a second press pays nothing while the first payment is under way, and says so', async () => {
  standIns.preset('wechat.pay', 'paid');
  // The page is marked as paying before the first await, so the second call meets the mark at
  // once. It is taken off when the first payment ends, which lets the third one through.
  const first = pay();
  expect(await pay()).toBe('dropped');
  expect(said).toContain('bar: 上一笔支付还在确认中，请稍候');
  expect(await minutesLater(first)).toBe('paid');
  standIns.preset('wechat.pay', 'cancelled');
  expect(await minutesLater(pay())).toBe('cancelled');
});

test.each([
  ['paid', [open, open, { state: '1' }], 'bar: 支付成功'],
  ['failed', [open, open, { state: '0', message: '余额不足' }], 'bar: 支付异常：余额不足'],
])('who leaves meanwhile learns all the same: %s', async (_what, answers, notice) => {
  standIns.preset('wechat.pay', 'paid');
  states = [...answers];
  const payment = pay();
  // The third answer cannot come before three seconds have passed, so the page is gone when the
  // outcome is known. The notice then goes to the message bar instead of a dialog.
  await vi.advanceTimersByTimeAsync(1500);
  page.isRemoved = true;
  expect(await minutesLater(payment)).toBe('dropped');
  expect(said.at(-1)).toBe(notice);
});
