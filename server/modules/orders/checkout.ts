import { CheckoutLines, CheckoutOrders } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/DingDanXinXi';
import { PointsBalance } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/JiFenDiKou';
import { page } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { homeAddress } from '#/server/core/rules';
import { view } from '#/server/core/view';
import { chooseCoupon } from '#/server/modules/orders/orderCoupons';
import { isOver, isPaid, ordersOf, totalOf } from '#/server/modules/orders/orders';
import { refusePassword } from '#/server/modules/paying/paymentPassword';
import { pay, paymentState, spendableFor } from '#/server/modules/paying/payments';

/** An order's number finds that order. A settlement's number finds its unpaid orders or, when it has none, all of them. */
const byNumber = `(it.number = :value or it.settlement = :value and (it.state = 1 or not exists
  (select 1 from goods_order where settlement = :value and state = 1)))`;

export const views = [
  view(CheckoutOrders, { member: 'goods_order', WQ: 'wallet', SN: 'shop' }, {
    order: 'it.number',
    parameters: { FNUMBER: byNumber },
    columns: {
      Fmoney: 'it.goods_money / 100.0', // The checkout itself adds the freight and takes off the coupon.
      FpointsDeduction: 'it.points', // The number of points. Elsewhere it is what they are worth.
      Fmoney1_WQ: `${spendableFor('it.number')} / 100.0`,
      SQ_DEFAULT: homeAddress,
    },
  }),
  view(CheckoutLines, { member: 'order_line', RP: 'goods' }, {
    order: 'it.rowid',
    columns: { Fprice: 'it.unit_price / 100.0', SQ_FgoodsCategory: '{Fcategory_RP}' },
  }),
  view(PointsBalance, { member: 'wallet' }),
];

export const operations = {
  /** What the page shows is what is charged: the orders take its address, remark and coupon, and no other. */
  'TiJiaoDingDan 3': page((call, request) => {
    const { orderNo, pwd, yePayChecked, payType, couponsNumber, addressId, remark, Fmoney } = request;
    const orders = ordersOf(call, orderNo);
    if (orders.every(isPaid)) return { wechatpay: false };
    if (orders.every(isOver)) throw refuse('订单已关闭，请重新下单');
    if (orders.some(isOver)) throw refuse('部分订单已关闭，请核对后再支付');
    if (orders.some(isPaid)) throw refuse('部分订单已支付，请刷新后再付');
    const refused = refusePassword(call, pwd);
    if (refused) return refused;

    const address = addressId && call.row(
      `select consignee, phone, province, city, county, street, tag address_tag from address
       where owner = :member and guid = :addressId`, { addressId },
    );
    if (addressId && !address) throw refuse('收货地址不存在或已被删除');
    if (!address && !orders.every(({ consignee }) => consignee)) throw refuse('未添加收货地址！');
    for (const { guid } of orders) call.update('goods_order', guid, { remark: remark || null, ...address });
    chooseCoupon(call, orders, couponsNumber);

    const chosen = ordersOf(call, orderNo);
    const amount = chosen.reduce((total, order) => total + totalOf(order), 0);
    // Another order has closed meanwhile, and its freight has moved to one of these.
    if (Fmoney !== undefined && Math.round(Number(Fmoney) * 100) !== amount) throw refuse('订单金额已更新，请核对后再支付');
    const [{ name }] = call.rows('select name from order_line where order_number = :number order by rowid', chosen[0]);
    return pay(call, {
      purpose: '订单', items: chosen.map(({ number }) => number), title: name, payType,
      amount, fromWallet: yePayChecked,
    });
  }),

  'TiJiaoDingDan 2': page((call, { FNUMBER }) => paymentState(call, FNUMBER)),
};
