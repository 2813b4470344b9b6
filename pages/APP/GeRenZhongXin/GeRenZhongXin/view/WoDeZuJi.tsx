/*
 * Lists the goods that the member has visited, in sections by day. The dataset loads ten rows at a
 * time, and the section list groups them by the field sql_tian. A press on a line opens the goods
 * it stands for.
 */
import { MbNavigationBar, MbSectionList } from '#/framework/components';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import type { ToldGoods } from '#/pages/shared/goods/cardOf';
import { GoodsLine } from '#/pages/shared/goods/GoodsLine';
import { open } from '#/pages/shared/server/open';
import { VisitedGoods } from '../dataset/WoDeZuJi';

/** 我的足迹: the goods that the member has looked at, by day. */
export default page({
  datasets: { MbDataSet_rCvAjmIe: { model: VisitedGoods, action: 'autoAction', pageSize: 10 } },
  pushes: { MbPushData_Is0ExCh2: open('ShangPinXiangQing', { unit: 'OkolV7Bw' }) },

  render: () => (
    <>
      <MbNavigationBar title="我的足迹" />
      <MbSectionList dataset="MbDataSet_rCvAjmIe" groupField="sql_tian" refreshable pagination item={Footprint} />
    </>
  ),
});

type Visit = RowOf<typeof VisitedGoods, 'Fid'>;

/**
 * The row's Fid is the id of the goods, and the goods page expects it as FgoodsId, along with the
 * shop's id. The page comes from the second argument, since an item has no `this` of its own.
 */
const Footprint = ({ Fid, FshopId, SQ_FimgUrl, Fname_GO, FsubName_GO, Fmoney_GO, Famount_GO }: Visit, { page }: MbListViewItem) => (
  <Card listed dense>
    <GoodsLine
      FimgUrl={SQ_FimgUrl}
      Fname={Fname_GO}
      FsubName={FsubName_GO}
      price={Fmoney_GO}
      Fcount={Famount_GO}
      OnPress={() => page.MbPushData_Is0ExCh2.push<ToldGoods>({ FgoodsId: Fid, FshopId })}
    />
  </Card>
);
