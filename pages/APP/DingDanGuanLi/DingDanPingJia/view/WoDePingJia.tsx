/*
 * Lists the member's orders whether reviewed or not, and picks the buttons of each by its review
 * state. Deleted orders are left out by the filter, and the list follows 'orders' as the two
 * narrower lists do.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { MyReviews } from '../dataset/FaBiaoPingJia';
import { ReviewableOrders } from '../dataset/WoDePingJia';
import { ReviewedOrder, type Buttons, type Order } from './parts/ReviewedOrder';

/** 我的评价：全部 */
export default page({
  datasets: {
    MbDataSet_pMtO5kuj: { model: ReviewableOrders, action: 'autoAction', zcQuery: true, where: { FDELETED: false }, follows: 'orders' },
  },
  pushes: {
    MbPushData_UBNHfwPm: open('KaiJuFaPiao'),
    MbPushData_cqecErEV: open('FaBiaoPingJia'),
    MbPushData_kRfivJNs: open('ChaKanPingJia', { shows: [MyReviews, { ForderNum: 'FNUMBER' }] }),
  },

  render: () => <MbListView dataset="MbDataSet_pMtO5kuj" refreshable pagination item={AnyOrder} />,
});

const invoice: Buttons = { 获取发票: 'MbPushData_UBNHfwPm' };
/**
 * The spread comes first, so the invoice stays the first key in both sets.
 */
const toReview: Buttons = { ...invoice, 评价: 'MbPushData_cqecErEV' };
const reviewed: Buttons = { ...invoice, 查看评价: 'MbPushData_kRfivJNs' };

/**
 * Only the exact text "已评价" leads to the written reviews; an order with another state, or none, is
 * offered the review form.
 */
const AnyOrder = (order: Order) => <ReviewedOrder order={order} buttons={order.sqlFstate === '已评价' ? reviewed : toReview} />;
