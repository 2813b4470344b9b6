/*
 * Checks which buttons an order offers in each state, and how the stock of its goods decides on
 * the veil over a line and on buying again. The helpers build a received order with one line that
 * is in stock, and each case overrides what it is about.
 */
import { expect, test } from 'vitest';
import { allowed, canBuyAgain, offers, veilOf, type Order } from './orders';

const line = (Fstate_WS: string | null, Fstock_WS: number | null) => ({
  FNUMBER: 'D', FgoodsId: 'G', FshopId: 'S', Fstate_WS, Fstock_WS,
});
const order = (more: Partial<Order>): Order => ({ FNUMBER: 'D', Fstate: '4', oE3iEHHF: [line('已上架', 3)], ...more });

/**
 * The rules themselves serve as the set of buttons, since only the names count here. The names
 * come out in the order in which `offers` declares them, and the expected strings depend on it.
 */
const offered = (more: Partial<Order>) => Object.keys(allowed(order(more), offers as {})).join(' ');

// With state 3 and no parcel number, tracking and receipt both drop out, and after-sales is left.
// One line with a stock of 0 is enough to take away 再次购买, even if another has 3.
test.each<[string, Partial<Order>, string]>([
  ['cancelled', { Fstate: '0' }, '再次购买'],
  ['for gift boxes, cancelled', { Fstate: '0', Fgift: true }, ''],
  ['to pay', { Fstate: '1' }, '取消订单 立即支付'],
  ['to send', { Fstate: '2' }, '申请售后 取消订单'],
  ['on its way', { Fstate: '3', FexpressNumber: 'KD1' }, '申请售后 查看物流 确认收货'],
  ['sent without a parcel number', { Fstate: '3' }, '申请售后'],
  ['received', { Fstate: '4', FexpressNumber: 'KD1' }, '再次购买 我要评价 删除订单'],
  ['received, one of the goods sold out', { Fstate: '4', oE3iEHHF: [line('已上架', 3), line('已上架', 0)] }, '我要评价 删除订单'],
  ['cancelled by the shop', { Fstate: '5' }, '申请售后 取消订单 再次购买'],
  ['in after-sales', { Fstate: '6' }, '再次购买'],
  ['to be sent back', { Fstate: '6', FSTATE_AK: '待寄件' }, '我已寄出 再次购买'],
  ['refunded', { Fstate: '7', sqlFstate: '退款成功' }, '再次购买 删除订单'],
])('an order %s offers its buttons', (_, more, buttons) => expect(offered(more)).toBe(buttons));

// The last two values are the veil on a cancelled order and whether the goods can be bought again.
// No stock counts as 0. The two rules differ for 审核中 with 5 in stock: the line is veiled, but
// buying again rules out only 已下架 and an empty stock.
test.each([
  ['已上架', 5, undefined, true],
  ['已上架', 0, '补货中', false],
  ['已下架', 5, '已下架', false],
  ['已下架', null, '补货中', false],
  ['审核中', 5, '已下架', true],
])('goods %s, %s on the shelf: %s', (state, stock, veil, again) => {
  const lines = [line(state, stock)];
  expect([veilOf(order({ Fstate: '0' }), lines[0]), canBuyAgain(order({}), lines)]).toEqual([veil, again]);
  // The same goods have no veil while the order is on its way, whatever their state.
  expect(veilOf(order({ Fstate: '3' }), lines[0])).toBeUndefined();
  expect(canBuyAgain(order({ Fgift: true }), lines)).toBe(false);
});
