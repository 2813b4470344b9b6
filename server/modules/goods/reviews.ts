/*
 * Provides the reviews of goods, their totals, and the orders and lines that a member can review.
 * Visible reviews feed both the public list and the totals, while an order's state is worked out
 * from its lines at each query. Writing goes through MyReviews, whose rule ties a review to a
 * completed purchase and tidies its values.
 */
import { MyReviews } from '#/pages/APP/DingDanGuanLi/DingDanPingJia/dataset/FaBiaoPingJia';
import { ReviewableLines } from '#/pages/APP/DingDanGuanLi/DingDanPingJia/dataset/FaBiaoPingJiaDingDanShuJu';
import { ReviewableOrders } from '#/pages/APP/DingDanGuanLi/DingDanPingJia/dataset/WoDePingJia';
import { reviewTags } from '#/pages/APP/DingDanGuanLi/DingDanPingJia/dataset/reviewFields';
import { ReviewFigures } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing_PingJiaTongJi';
import { GoodsReviews } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing_PingLun';
import { refuse } from '#/server/core/refusal';
import { nested, view } from '#/server/core/view';

const shown = 'not coalesce(it.hidden, 0)';

/** Sums the reviews of goods up. Four stars and more count as good. */
const figures = `select count(*) Fsum, round(coalesce(avg(it.stars >= 4), 0), 4) Frate,
    group_concat(nullif(it.tags, '')) Ftype
  from review it where it.goods = :FgoodsId and ${shown}`;

/** An order is reviewed once every line of it is. */
const reviewState = `iif(exists (select 1 from order_line line where line.order_number = it.number and not exists
  (select 1 from review where order_number = it.number and goods = line.goods)), '待评价', '已评价')`;

/**
 * Shared by both line views, so that an order's goods appear in the same sequence in either.
 */
const lines = { order: 'it.rowid' };

/**
 * For the totals, stars of 5, 4 and 1 give two good reviews of three, a rate of 0.6667; without
 * reviews the rate is 0.
 */
export const views = [
  view(GoodsReviews, { all: 'review', '6E': 'author' }, {
    where: shown,
    columns: {
      SQ_Fscore: 'it.stars', SQ_Flocation: 'it.city', FshopId: '(select shop from goods where id = it.goods)',
    },
  }),
  view(ReviewFigures, { one: figures }, { parameters: { FgoodsId: '', FshopId: '' } }),

  view(ReviewableOrders, { member: 'goods_order' }, {
    where: 'it.state = 4', columns: { sqlFstate: reviewState }, signIn: true,
  }),
  view(nested(ReviewableOrders, 'Y4KgTaGW', 'FNUMBER'), { member: 'order_line', LX: 'goods' }, lines),
  view(ReviewableLines, { member: 'order_line', Z5: 'goods_order', TG: 'goods' }, lines),

  view(MyReviews, { member: 'review', JI: 'reviewed line', EE: 'goods_order', JU: 'goods' }, {
    order: 'it.rowid',
    columns: { FshopId: '{FshopId_EE}' },
    writes: {
      insert: 'ForderNum FgoodsId Ftype Fscore Fcontent Fimg',
      update: 'Ftype Fscore Fcontent Fimg',
      once: true,
      rule({ kind, values, old }, call) {
        // An update is checked against the stored row, since order and goods are not among the
        // fields it may change. An insert has no old row and is checked by its own values.
        const bought = call.row(
          `select it.city from goods_order it join order_line on order_number = it.number
           where it.owner = :member and it.state = 4 and it.number = :order_number and goods = :goods`, old ?? values,
        );
        if (!bought) throw refuse('订单尚未完成，不能评价');
        // The tags of all reviews stand above them: invented ones would fill the page.
        if (values.tags) {
          // The set drops repeats and keeps the order of first appearance.
          const tags = new Set<string>(values.tags.split(','));
          values.tags = [...tags].filter((tag) => reviewTags.includes(tag)).join(',');
        }
        if (values.stars < 0 || values.stars > 5) throw refuse('评分有误');
        // The city comes from the order, not from the request. Updates leave it and the hidden
        // flag as they are.
        if (kind === 'insert') Object.assign(values, { city: bought.city, hidden: false });
      },
    },
  }),
];
