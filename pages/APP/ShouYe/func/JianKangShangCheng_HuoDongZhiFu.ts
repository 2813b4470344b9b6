import { AppConfig } from '#/framework/core/config';
import { DateFunc } from '#/framework/core/values/DateFunc';
import type { RowOf } from '#/framework/data/entity';
import { payOnline } from '#/pages/shared/paying/payOnline';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { OnlineWay } from '#/pages/shared/paying/PayWay';
import type { ZZJeEBFP } from '../dataset/HuoDongZhiFu_HuoDongDingDan';
import type { b9Xjh7WB } from '../dataset/HuoDongZhiFu_ShouHuoDiZhi';
import type { m8TfMmJI } from '../dataset/JianKangShangCheng_HuoDongGuanLi';

export type Activity = RowOf<typeof m8TfMmJI, 'FGUID' | 'FNUMBER'>;
type Order = RowOf<typeof ZZJeEBFP, 'FNUMBER' | 'FactivitiesNum'>;
type Address = Partial<RowOf<typeof b9Xjh7WB>>;

export default handlers({
  __didMount_HuoDongZhiFu() {
    return Promise.all([loadActivity(this), this.MbDataSet_ZrksGYP8.load()]);
  },

  afterload_yhN5cWBn(_reply, [activity]: Activity[]) {
    if (activity?.Frule && activity.Frule !== '-1') this.MbFloatLayout_rgavfjGn.show();
  },

  /** The address taken stays, as the book has it now. The order's own comes before the first of the book. */
  afterload_ZrksGYP8(_reply, addresses: Address[]) {
    const { address } = this.state;
    const taken = addresses.find(({ FGUID }) => FGUID === address?.FGUID);
    this.setState({ address: taken ?? (address?.FGUID ? undefined : address) ?? addresses[0] });
  },

  /** An address has been added … */
  callback_ZtC6Ak5G() {
    return this.MbDataSet_ZrksGYP8.load();
  },

  /** … or changed, or deleted. */
  callback_LeZDCL77() {
    return this.MbDataSet_ZrksGYP8.load();
  },

  /** "去付款" */
  async onPress_to1bc1a3() {
    const { way, address } = this.state;
    if (!way) return MessageManager.error('请选择支付方式！');
    if (!address) return MessageManager.error('请选择收货地址！');
    const order = await this.whileBusy(() => saveOrder(this, address, way));
    if (order) return pay(this, order, way);
  },

  /** What follows says more. */
  aftersave_TCLJ0wRd() {},
});

/** That of the order which the page is opened with, else the one that is on. */
export async function loadActivity(page: MbComponent) {
  const { FGUID } = page.getPushCustomData() ?? {};
  const { MbDataSet_TCLJ0wRd: orders, MbDataSet_yhN5cWBn: activities } = page;
  page.setState({ failure: undefined });
  try {
    if (FGUID) await orders.load({ FGUID });
    const [order] = orders.data as unknown as Order[];
    if (FGUID && !order) return page.setState({ failure: '活动订单不存在' });
    if (order?.Fconsignee) page.setState({ address: addressOf(order) });
    await activities.load(order && { FNUMBER: order.FactivitiesNum });
    page.setState({ activity: activities.data[0], failure: activities.data.length ? undefined : '活动已结束' });
  } catch {
    page.setState({ failure: '没有加载出来，请再试一次' });
  }
}

const addressOf = ({ Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress }: Address) => ({
  Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress,
});

export function takeAddress(page: MbComponent, address: Address) {
  page.setState({ address });
  page.MbFloatLayout_dnPuIpar.hide();
}

/** A failed save ends here: what is not written down is not paid. */
async function saveOrder(page: MbComponent, address: Address, way: OnlineWay): Promise<Order> {
  const { MbDataSet_TCLJ0wRd: orders } = page;
  const { FNUMBER, Fmoney } = page.state.activity;
  if (!orders.data.length) orders.add({ FactivitiesNum: FNUMBER, Fmoney });
  // The time makes it a change, whatever else is as before.
  const now = DateFunc.now();
  Object.assign(orders.data[0], addressOf(address), { FpayType: way === '0' ? '微信' : '支付宝', FpayTime: now, SYS_FEDITTIME: now });
  await orders.save();
  return orders.data[0] as Order;
}

const url = () => `${AppConfig.serverUrl}/pelv/APP/ShouYe/func/ShouYe.func?ftype=ActivitiesLogic`;

async function pay(page: MbComponent, { FNUMBER, Fmoney }: Order, way: OnlineWay) {
  const outcome = await payOnline(page, {
    payType: way,
    busy: '正在提交中...',
    order: { url: url(), data: { dotype: 'create_activities_payorder', FNUMBER, Fmoney } },
    state: (order) => ({ url: url(), method: 'POST', data: { dotype: 'check_activities_paystate', FNUMBER: order.FNUMBER } }),
    onPaid: () => page.pushDataCallback({ success: true }),
    says: {
      paid: '支付成功！',
      late: '支付超时，未收到支付成功通知，请稍候查看 我的->活动 页面！',
      unpaid: { bar: '支付未完成，请重新支付！' },
      broken: { bar: '调用支付失败，请重新支付！' },
    },
  });
  if (outcome === 'paid') return page.MbPushData_gZf2N4Km.push({ FGUID: page.state.activity.FGUID });
  if (!['failed', 'late', 'cancelled', 'broken'].includes(outcome)) return;
  page.pushDataCallback({ success: false });
  page.goBack();
}
