import type { Collection } from '#/framework/data/Collection';
import type { RowOf } from '#/framework/data/entity';
import { hindranceOf } from '#/pages/shared/goods/hindranceOf';
import type { MyOrderLines, MyOrders } from '../dataset/WoDeDingDan';
import type { WholeOrderLines, WholeOrders } from '../dataset/WoDeDingDan_XiangQing';

/** An order as the lists show it … */
export type Order = RowOf<typeof MyOrders, 'FNUMBER' | 'Fstate'> & { oE3iEHHF: OrderLine[] };
type OrderLine = RowOf<typeof MyOrderLines, 'FNUMBER' | 'FgoodsId' | 'FshopId'>;

/** … and on a page of its own. */
export type WholeOrder = RowOf<typeof WholeOrders, 'FNUMBER' | 'Fstate'> & { aJmv1jN2: WholeLine[] };
type WholeLine = RowOf<typeof WholeOrderLines, 'FNUMBER' | 'FgoodsId' | 'FshopId'>;

/** The order on a page about one order, once it has loaded. */
export const orderOf = (orders: Collection) => orders.data[0] as WholeOrder | undefined;

/** How the goods of a line stand on the shelf today. The two kinds of lines have it in fields of different names. */
interface Line {
  Fstate_WS?: string | null;
  Fstock_WS?: number | null;
  Fstate_RT?: string | null;
  Fstock_RT?: string | null;
}

const shelfOf = ({ Fstate_WS, Fstate_RT = Fstate_WS, Fstock_WS, Fstock_RT }: Line) => ({
  state: Fstate_RT,
  stock: Number(Fstock_RT ?? Fstock_WS ?? 0),
});

/** Why a line cannot be bought now. That does not matter while a paid order is on its way, or when it has arrived. */
export const veilOf = ({ Fstate }: Order | WholeOrder, line: Line) =>
  ['2', '3', '4'].includes(Fstate) ? undefined : hindranceOf(shelfOf(line));

/** Whether the shop still has all that was ordered. Gift boxes are claimed, not bought: the checkout would refuse them. */
export const canBuyAgain = ({ Fgift }: Order | WholeOrder, lines: Line[]) =>
  !Fgift &&
  lines.every((line) => {
    const { state, stock } = shelfOf(line);
    return state !== '已下架' && stock > 0;
  });

const isOneOf = ({ Fstate }: Order | WholeOrder, ...states: number[]) => states.includes(Number(Fstate));

/** Whether the order has been cancelled or refunded. */
export const isClosed = (order: WholeOrder) => isOneOf(order, 0, 5, 7);

const isOnItsWay = (order: Order) => isOneOf(order, 3) && !!order.FexpressNumber;

/**
 * What can be done about an order, by its button, and when it can. States: 0 cancelled, 1 to pay, 2 to send, 3 sent,
 * 4 received, 5 cancelled by the shop, 6 in after-sales, 7 refunded.
 */
export const offers = {
  申请售后: (order: Order) => (isOneOf(order, 0, 1, 4) ? order.FexpressNumber === '' : !isOneOf(order, 6, 7)),
  取消订单: (order: Order) => !isOneOf(order, 0, 3, 4, 6, 7),
  查看物流: isOnItsWay,
  我已寄出: (order: Order) => order.FSTATE_AK === '待寄件',
  再次购买: (order: Order) => !isOneOf(order, 1, 2, 3) && canBuyAgain(order, order.oE3iEHHF),
  我要评价: (order: Order) => isOneOf(order, 4),
  删除订单: (order: Order) => isOneOf(order, 4) || order.sqlFstate === '退款成功',
  确认收货: isOnItsWay,
  立即支付: (order: Order) => isOneOf(order, 1),
};

export type Offer = keyof typeof offers;

/** A push node of the page that shows the order. */
export type Way = `MbPushData_${string}`;

/** Buttons in their order, each with the way that it takes, if it opens a page. */
export type Buttons = Partial<Record<Offer, Way | null>>;

/** Leaves out the buttons that the order does not allow. */
export const allowed = (order: Order, buttons: Buttons): Buttons =>
  Object.fromEntries(Object.entries(buttons).filter(([name]) => offers[name as Offer](order)));
