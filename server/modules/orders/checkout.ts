import { FZTVyWQ8, WJfwTrSE } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/DingDanXinXi';
import { e9QDyS3H } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/JiFenDiKou';
import { page } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { view } from '#/server/core/view';
import { chooseCoupon } from '#/server/modules/orders/orderCoupons';
import { isPaid, ordersOf, totalOf } from '#/server/modules/orders/orders';
import { refusePassword } from '#/server/modules/paying/paymentPassword';
import { pay, paymentState, spendableFor } from '#/server/modules/paying/payments';

/** By a settlement's number come its orders that still have to be paid; when none has, all of them. */
const byNumber = `(it.number = :value or it.settlement = :value and (it.state = 1 or not exists
  (select 1 from goods_order where settlement = :value and state = 1)))`;

export const views = [
  view(FZTVyWQ8, { member: 'goods_order', WQ: 'wallet', SN: 'shop' }, {
    order: 'it.number',
    parameters: { FNUMBER: byNumber },
    columns: {
      Fmoney: 'it.goods_money / 100.0', // The checkout itself adds the freight and takes off the coupon.
      Fmoney1_WQ: `${spendableFor('it.number')} / 100.0`,
      SQ_DEFAULT: '(select guid from address where owner = :member and is_default)',
    },
  }),
  view(WJfwTrSE, { member: 'order_line', RP: 'goods' }, {
    order: 'it.rowid',
    columns: { SQ_FgoodsCategory: '{Fcategory_RP}' },
  }),
  view(e9QDyS3H, { member: 'wallet' }),
];

export const operations = {
  /** What the page shows is what is charged: the orders take its address, remark and coupon, and no other. */
  'TiJiaoDingDan 3': page((call, request) => {
    const { orderNo, pwd, yePayChecked, payType, couponsNumber, addressId, remark } = request;
    const orders = ordersOf(call, orderNo);
    if (orders.every(isPaid)) return { wechatpay: false };
    if (orders.some(({ state }) => state !== 1)) throw refuse('订单已支付或已关闭，请刷新订单');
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
    const [{ name }] = call.rows('select name from order_line where order_number = :number order by rowid', chosen[0]);
    return pay(call, {
      purpose: '订单', items: chosen.map(({ number }) => number), title: name, payType,
      amount: chosen.reduce((total, order) => total + totalOf(order), 0), fromWallet: yePayChecked,
    });
  }),

  'TiJiaoDingDan 2': page((call, { FNUMBER }) => paymentState(call, FNUMBER)),
};
