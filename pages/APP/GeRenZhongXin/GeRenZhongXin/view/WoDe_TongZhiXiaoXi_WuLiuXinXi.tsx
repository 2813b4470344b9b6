/*
 * Lists a member's orders with their goods and state, page by page and with pull-to-refresh. The
 * filter joins two noteq conditions on Fstate with and, so an order has to differ from both '0'
 * and '1' to be listed. MbListView reads the dataset by its id and hands each row to Sent, which
 * reshapes it for the shared order card.
 */
import { confirmColor, dangerColor, quietColor, waitingColor } from '#/app/colors';
import { MbListView, MbNavigationBar } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { OrderCard } from '#/pages/shared/orders/OrderCard';
import { OrderLine } from '#/pages/shared/orders/OrderLine';
import { NoticeOrders } from '../dataset/WuLiuXinXi';
import handlers from '../func/WoDe_TongZhiXiaoXi_WuLiuXinXi';

/** Leaves out orders that are cancelled or unpaid. */
const onTheWay = {
  queryCdions: { join: 'and', items: ['0', '1'].map((value) => ({ name: 'Fstate', sign: 'noteq', value, dataType: 'dbString' })) },
};

/** 物流信息: the orders with parcels to follow. */
export default page({
  handlers,
  datasets: { MbDataSet_fP9CpcAp: { model: NoticeOrders, action: 'autoAction', defaultCdions: onTheWay, follows: 'orders' } },
  pushes: { MbPushData_ItNulyvA: open('WuLiuXiangQing') },
  // Sent is a const initialised further down, so render may run only once the whole module has
  // been evaluated.
  render: () => (
    <>
      <MbNavigationBar title="物流信息" />
      <MbListView id="MbListView_rxov3Rwk" dataset="MbDataSet_fP9CpcAp" refreshable pagination item={Sent} />
    </>
  ),
});

/** The colours of the states, dark enough to be read on white. */
const colors: Record<string, string> = { 已取消: quietColor, 等待付款: dangerColor, 等待发货: waitingColor, 已完成: confirmColor };

/**
 * A state in the colour table gets its colour, as 已完成 gets confirmColor; for one outside it the
 * lookup gives undefined, and OrderCard has to settle the colour.
 */
const Sent = (order: RowOf<typeof NoticeOrders, 'FNUMBER'>) => {
  const { FNUMBER, sql_state, Fimg_TM, FgoodsName_TM, Fweight_TM, Fprice_TM, Famount_TM } = order;
  // OrderLine takes the plain field names, so the _TM fields of the row are renamed here.
  const line = { Fimg: Fimg_TM, FgoodsName: FgoodsName_TM, Fweight: Fweight_TM, Fprice: Fprice_TM, Famount: Famount_TM };
  return (
    <OrderCard
      title={`订单号：${FNUMBER}`}
      state={sql_state || '等待付款'}
      stateColor={colors[sql_state ?? '']}
      goods={<OrderLine line={line} />}
    />
  );
};
