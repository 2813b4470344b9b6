/*
 * Checks the checkout without a server: orders and address books are handed straight to
 * `Checkout`, then its bill, ticked ways to pay, address and choices are read back. The first
 * `read` sets the starting choices; later calls and loads must change only what follows from them.
 * Nothing is paid here.
 */
import { expect, test } from 'vitest';
import { hooks } from '#/framework/core/hooks';
import { Checkout, type Address, type Order } from './Checkout';
import type { CheckoutPage } from './TiJiaoDingDan';

/**
 * A page that can only redraw is enough, since no test here loads coupons or pays.
 */
function checkoutOf(...orders: Order[]) {
  const checkout = new Checkout({ redraw() {} } as CheckoutPage);
  checkout.read(orders);
  return checkout;
}

/**
 * Unpaid, 25 before discounts and 20 to pay, hence 5 saved; the wallet is empty.
 */
const order = (more: Partial<Order> = {}): Order => ({
  FNUMBER: 'D1', FshopId: 'S1', Fstate: '1', ForderMoney1: 25, ForderMoney: 20, Fmoney: 20, Fmoney3: 5, Ffreight: 0,
  Fconsignee: '周', Fphone: '1', Faddress: '一号', Fmoney1_WQ: 0, WJfwTrSE: [], ...more,
});
const second = order({ FNUMBER: 'D2', FshopId: 'S2', ForderMoney1: 10, ForderMoney: 10.1, Fmoney: 10.1, Fmoney3: 0 });
/**
 * `Fmoney3` already counts the coupon, 5 + 3, whereas `Fmoney` stays at 20 without it.
 */
const held = { FcouponsId: 'Q1', FcouponsMoney: 3, Fmoney3: 8 };

// For the coupon put in place of the held one, the total is 20 - 4 = 16, and the saving 8 - 3 + 4
// = 9: the old coupon must come out before the new one goes in.
test.each([
  ['all orders, with the freight', [order({ Ffreight: 6 }), second], undefined, 36.1, 5],
  ['less the coupon', [order(), second], 3.2, 26.9, 8.2],
  ['less the coupon that the order holds, once', [order(held)], undefined, 17, 8],
  ['less another coupon in its place', [order(held)], 4, 16, 9],
  ['less the coupon that the second order holds', [second, order(held)], undefined, 27.1, 8],
])('shows what will be charged: %s', (_what, orders, coupon, total, saved) => {
  const checkout = checkoutOf(...orders);
  if (coupon) checkout.useCoupon('Q2', coupon);
  expect(checkout.bill).toMatchObject({ total, saved });
});

/** The ways to pay that are ticked. */
const ways = ({ fromWallet, online }: Checkout) =>
  [fromWallet && '余额', online && { 0: '微信', 1: '支付宝' }[online]].filter(Boolean).join();

// The wallet must cover the freight too: 20 falls short of 20 + 1, as 19.99 does of 20.
test.each([
  [20, {}, '余额'],
  [19.99, {}, '微信'],
  [20, { Ffreeze_WQ: true }, '微信'],
  [20, { Ffreight: 1 }, '微信'],
])('begins with the wallet when it covers all: %d', (Fmoney1_WQ, more, expected) => {
  expect(ways(checkoutOf(order({ Fmoney1_WQ, ...more })))).toBe(expected);
});

// A wallet that covers the total and an online way replace each other; one that falls short is
// combined with an online way.
test('the wallet needs another way only for what it does not cover', () => {
  const rich = checkoutOf(order({ Fmoney1_WQ: 50 }));
  rich.toggleOnline('1');
  expect(ways(rich)).toBe('支付宝');
  rich.toggleWallet();
  expect(ways(rich)).toBe('余额');

  const poor = checkoutOf(order({ Fmoney1_WQ: 15 }));
  poor.toggleWallet();
  poor.toggleOnline('1');
  expect(ways(poor)).toBe('余额,支付宝');
  poor.toggleOnline('1');
  expect(poor.hindrance).toBe('余额不足，请再选择一种支付方式！');
  poor.toggleWallet();
  expect(poor.hindrance).toBe('请选择支付方式！');

  poor.toggleWallet();
  poor.toggleOnline('0');
  // The coupon lowers the total to 14, which the 15 in the wallet covers, so WeChat is no longer
  // ticked.
  poor.useCoupon('Q1', 6);
  expect(ways(poor)).toBe('余额');
});

// The frozen wallet holds money, so its reason must be the freeze and not the balance.
test.each([
  [{ Ffreeze_WQ: true, Fmoney1_WQ: 15 }, '您已操作退卡申请，余额已冻结，不能使用余额支付！'],
  [{}, '余额不足！'],
])('a wallet that cannot be used says why', (wallet, reason) => {
  const said: unknown[] = [];
  hooks.showMessage = (message) => void said.push(message);
  const checkout = checkoutOf(order(wallet));
  checkout.toggleWallet();
  expect(said).toEqual([reason]);
  expect(ways(checkout)).toBe('微信');
});

/**
 * Equal to the address on the order in each field that is compared, so the book entry can be
 * recognised without an id.
 */
const home: Address = { FGUID: 'A1', Fconsignee: '周', Fphone: '1', Faddress: '一号' };
const office = { ...home, FGUID: 'A2', Faddress: '二号' };
const sent = ({ address, choices }: Checkout) => [address?.Faddress, choices.addressId];

// Until an entry matches, the order's own address is kept with an empty id. Once matched, it is
// followed by `FGUID`, so edits show up, and it disappears when its entry does.
test('the address shown is the address sent', () => {
  const checkout = checkoutOf(order());
  expect(sent(checkout)).toEqual(['一号', '']);
  checkout.readAddresses([office]);
  expect(sent(checkout)).toEqual(['一号', '']);
  checkout.readAddresses([office, home]);
  expect(sent(checkout)).toEqual(['一号', 'A1']);

  checkout.readAddresses([office, { ...home, Fconsignee: '吴', Faddress: '三号' }]);
  expect(sent(checkout)).toEqual(['三号', 'A1']);
  checkout.readAddresses([office]);
  expect(sent(checkout)).toEqual([undefined, '']);
  expect(checkout.hindrance).toBe('未添加收货地址！');
});

// Only the first `read` picks starting values, so the empty remark and the order's address do not
// overwrite the choices. The total becomes 20 + 8 - 3 = 25, and Alipay stays although the wallet
// would cover it.
test('orders that come anew change what is charged, and nothing that the member has chosen', () => {
  const checkout = checkoutOf(order({ Ffreight: 6, Fmoney1_WQ: 50 }), second);
  checkout.take(office);
  checkout.remark = '放在门口';
  checkout.toggleOnline('1');
  checkout.useCoupon('Q1', 3);
  checkout.read([order({ Ffreight: 8, Fmoney1_WQ: 50, Fremark: '', Fconsignee: '周' })]);
  expect(checkout).toMatchObject({ total: 25, choices: { couponsNumber: 'Q1', addressId: 'A2', remark: '放在门口' } });
  expect(ways(checkout)).toBe('支付宝');
});
