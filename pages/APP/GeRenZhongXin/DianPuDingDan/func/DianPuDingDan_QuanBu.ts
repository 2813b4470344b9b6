import { Where } from '#/framework/data/Where';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { Told } from '#/pages/APP/GeRenZhongXin/DianPuZhangFang/func/ZhangFangRiXiaoShouE';

/** `state` is the order state that the tab shows. The tab with all orders has none. */
export type ShopOrderList = PageWith<{ told: Told; props: { state?: string } }>;

/** The order states that count as sold in the shop's accounts: paid, and not given back. */
const sold = ['2', '3', '4'];

export default handlers<ShopOrderList>({
  /** Loads the orders of all the member's shops or, where the opener names a shop and days, those of that shop on those days. */
  __didMount_DianPuDingDan_QuanBu() {
    const { Fshopip: FshopId, startTime, endTime } = this.getPushCustomData() ?? {};
    const { state } = this.props;
    if (!FshopId) return this.MbDataSet_FL2J7Rf7.load(Where.of({ Fstate: state }));
    const where = Where.of({ FshopId, Fstate: state ?? sold });
    where.gteq('SYS_FEDITTIME', `${startTime} 00:00:00`);
    where.lteq('SYS_FEDITTIME', `${endTime} 23:59:59`);
    return this.MbDataSet_FL2J7Rf7.load(where);
  },
});
