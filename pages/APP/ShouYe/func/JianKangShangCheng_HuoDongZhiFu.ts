/*
 * Takes an order for an activity from opening the page to its payment. Activity and order can
 * arrive in either sequence: without a told id the activity loads first and its unpaid order after
 * it, otherwise a loaded order fetches its activity. The chosen way and address wait in the page's
 * state until payment, when they are written into the order, which is saved and then paid.
 */
import { DateFunc } from '#/framework/core/values/DateFunc';
import type { RowOf } from '#/framework/data/entity';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { chosenAddress } from '#/pages/shared/address/chosenAddress';
import { payOnline } from '#/pages/shared/paying/payOnline';
import type { OnlineWay } from '#/pages/shared/paying/PayWay';
import { save } from '#/pages/shared/server/save';
import type { ActivityOrders } from '../dataset/HuoDongZhiFu_HuoDongDingDan';
import type { ActivityAddresses } from '../dataset/HuoDongZhiFu_ShouHuoDiZhi';
import type { CurrentActivity } from '../dataset/JianKangShangCheng_HuoDongGuanLi';
import type { Told as ToldPaid } from '../view/JianKangShangCheng_HuoDongZhiFuChengGong';

export type Activity = RowOf<typeof CurrentActivity, 'FGUID' | 'FNUMBER'>;
type Order = RowOf<typeof ActivityOrders, 'FNUMBER' | 'FactivitiesNum'>;
type Address = RowOf<typeof ActivityAddresses>;

/** The id of an activity order. */
export type Told = { FGUID: string };
export type ActivityPayment = PageWith<{ told: Told; state: { way: OnlineWay | ''; address?: Address } }>;

export default handlers<ActivityPayment>({
  /** Opened without an order, the page is about the current activity. An unpaid order for it is taken up again. */
  async __didMount_HuoDongZhiFu() {
    const { MbDataSet_yhN5cWBn: activities, MbDataSet_TCLJ0wRd: orders } = this;
    if (this.getPushCustomData()?.FGUID) return;
    // The order is looked up by the activity's FNUMBER, so the activity has to be there first.
    await activities.load();
    const [activity] = activities.data;
    // If no unpaid order is found, the dataset stays empty and saveOrder adds a row later.
    if (activity) await orders.load({ FactivitiesNum: activity.FNUMBER, Fstate: '未支付' });
  },

  afterload_TCLJ0wRd(_reply, [order]: Order[]) {
    if (!order) return;
    if (order.Fconsignee) this.setState({ address: addressOf(order) });
    // An activity that is already there is not loaded again, as when the page was opened without
    // an order.
    if (!this.MbDataSet_yhN5cWBn.data.length) return this.MbDataSet_yhN5cWBn.load({ FNUMBER: order.FactivitiesNum });
  },

  afterload_yhN5cWBn(_reply, [activity]: Activity[]) {
    // A rule of "-1" counts as none, so the layout stays closed.
    if (activity?.Frule && activity.Frule !== '-1') this.MbFloatLayout_rgavfjGn.show();
  },

  afterload_ZrksGYP8(_reply, addresses: Address[]) {
    // The update function sees the address held at that moment, so one already taken from an order
    // goes into the choice.
    this.setState(({ address }) => ({ address: chosenAddress(addresses, address) }));
  },

  /** "保存并使用": an address has been added … */
  callback_ZtC6Ak5G(address?: Address) {
    if (address) takeAddress(this, address);
  },

  /** … or changed, or deleted. */
  callback_LeZDCL77(address?: Address) {
    if (address) takeAddress(this, address);
  },

  /** "去付款" */
  async onPress_to1bc1a3() {
    const { way, address } = this.state;
    // Only the empty string is refused: "0" is a way, and as a non-empty string it passes.
    if (!way) return refuse('请选择支付方式！');
    if (!address) return refuse('请选择收货地址！');
    return pay(this, await saveOrder(this, address, way), way);
  },
});

/**
 * Picks just these six fields, so that copying an address into an order leaves the order's other
 * fields alone.
 */
const addressOf = ({ Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress }: Address) => ({
  Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress,
});

/** The chosen way, pressed again, gives way to the other one. */
export const chooseWay = (page: ActivityPayment, pressed: OnlineWay) =>
  page.setState(({ way }) => ({ way: way !== pressed ? pressed : way === '0' ? '1' : '0' }));

export function takeAddress(page: ActivityPayment, address: Address) {
  page.setState({ address });
  page.MbFloatLayout_dnPuIpar.hide();
}

/** Saves the order before it is paid. If that fails, nothing is paid. */
async function saveOrder(page: ActivityPayment, address: Address, way: OnlineWay) {
  const { MbDataSet_TCLJ0wRd: orders, MbDataSet_yhN5cWBn: activities } = page;
  const { FNUMBER, Fmoney } = activities.data[0];
  // A resumed order, or the row left by an earlier attempt, is used again instead of adding a
  // second one.
  if (!orders.data.length) orders.add({ FactivitiesNum: FNUMBER, Fmoney });
  // The new time makes sure that there is a change to save.
  const now = DateFunc.now();
  // Way "0" is written as "微信", the other one as "支付宝".
  Object.assign(orders.data[0], addressOf(address), { FpayType: way === '0' ? '微信' : '支付宝', FpayTime: now, SYS_FEDITTIME: now });
  await save(page, orders);
  // Read after saving, since pay needs the FNUMBER, which a newly added row is not given here.
  return orders.data[0] as Order;
}

/**
 * Pays the saved order by its own FNUMBER and Fmoney, so a resumed order keeps the amount it was
 * made with.
 */
async function pay(page: ActivityPayment, { FNUMBER, Fmoney }: Order, way: OnlineWay) {
  const outcome = await payOnline(page, 'ShouYe/ShouYe', 'ActivitiesLogic', {
    way,
    busy: '正在提交中...',
    order: { dotype: 'create_activities_payorder', FNUMBER, Fmoney },
    state: { dotype: 'check_activities_paystate' },
    onPaid: () => changed('activities'),
    says: {
      paid: '支付成功！',
      late: '支付超时，未收到支付成功通知，请稍候查看 我的->活动 页面！',
      unpaid: { bar: '支付未完成，请重新支付！' },
      broken: { bar: '调用支付失败，请重新支付！' },
    },
  });
  if (outcome === 'paid') return page.MbPushData_gZf2N4Km.push<ToldPaid>({ FGUID: page.MbDataSet_yhN5cWBn.data[0].FGUID });
  // An outcome outside this list leaves the page open, with way and address still chosen.
  if (['failed', 'late', 'cancelled', 'broken'].includes(outcome)) page.goBack();
}
