import { Where } from '#/framework/data/Where';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { Told } from '#/pages/APP/GeRenZhongXin/DianPuZhangFang/func/ZhangFangRiXiaoShouE';

/** `state` is the one that the tab is about. */
export type ShopOrderList = PageWith<{ told: Told; props: { state?: string } }>;

/** What the books count: paid, and not given back. */
const sold = ['2', '3', '4'];

export default handlers<ShopOrderList>({
  /** All orders of the member's shops, or what one of them has sold on some days: then the opener names it. */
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
