/*
 * Lists the orders that have been reviewed, each with a button to its reviews. It differs from
 * DaiPingJia in the state it filters by and in the page it opens.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { MyReviews } from '../dataset/FaBiaoPingJia';
import { ReviewableOrders } from '../dataset/WoDePingJia';
import { ReviewedOrder, type Order } from './parts/ReviewedOrder';

/** 我的评价：已评价 */
export default page({
  datasets: {
    MbDataSet_tHRT69DG: { model: ReviewableOrders, action: 'autoAction', zcQuery: true, where: { sqlFstate: '已评价' }, follows: 'orders' },
  },
  pushes: {
    MbPushData_GxSQmOKi: open('ChaKanPingJia', { shows: [MyReviews, { ForderNum: 'FNUMBER' }] }),
  },

  render: () => <MbListView dataset="MbDataSet_tHRT69DG" refreshable pagination item={OrderWithReview} />,
});

/**
 * The push pairs a review's ForderNum with the order's FNUMBER: from order "A1" it is the reviews
 * with ForderNum "A1" that are wanted.
 */
const OrderWithReview = (order: Order) => <ReviewedOrder order={order} buttons={{ 查看评价: 'MbPushData_GxSQmOKi' }} />;
