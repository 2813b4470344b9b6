/*
 * Lists the orders still to be reviewed, each with a button to FaBiaoPingJia. The data set follows
 * 'orders', the name that FaBiaoPingJia reports as changed after saving.
 */
import { MbListView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { ReviewableOrders } from '../dataset/WoDePingJia';
import { ReviewedOrder, type Order } from './parts/ReviewedOrder';

/** 我的评价：待评价 */
export default page({
  datasets: {
    MbDataSet_vHgQRh9o: { model: ReviewableOrders, action: 'autoAction', zcQuery: true, where: { sqlFstate: '待评价' }, follows: 'orders' },
  },
  pushes: {
    MbPushData_bLqZ5ZWc: open('FaBiaoPingJia'),
  },

  render: () => <MbListView dataset="MbDataSet_vHgQRh9o" refreshable pagination item={OrderToReview} />,
});

/**
 * The key is the button's title, the value a push declared above.
 */
const OrderToReview = (order: Order) => <ReviewedOrder order={order} buttons={{ 评价: 'MbPushData_bLqZ5ZWc' }} />;
