/*
 * Lets the member write or change the reviews of one order. The reviews are asked for by the
 * order's number; if there are none, the handlers load the order's lines and add an empty review
 * for each. The list therefore works on the reviews alone in both cases, and the button saves that
 * one data set.
 */
import { MainButton } from '#/app/MainButton';
import { MbListView, MbNavigationBar } from '#/framework/components';
import type { Row } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { open } from '#/pages/shared/server/open';
import { MyReviews } from '../dataset/FaBiaoPingJia';
import { ReviewableLines } from '../dataset/FaBiaoPingJiaDingDanShuJu';
import { reviewFields } from '../dataset/reviewFields';
import handlers, { type Reviewing } from '../func/FaBiaoPingJia';
import { ReviewCard } from './parts/ReviewCard';

/** 发表评价 */
export default page<Reviewing>({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_x81BuHd2: { model: ReviewableLines, pageSize: -1 },
    MbDataSet_dnec1UUI: { model: MyReviews, given: { ForderNum: 'FNUMBER' }, pageSize: -1, fields: reviewFields },
  },
  pushes: {
    MbPushData_tBDcXnM1: open('PingJiaChengGong', { navigationType: 'replace' }),
  },

  render() {
    // While the order's lines are being asked for, the list of reviews is empty only for the
    // moment, so the empty view is held back.
    return (
      <>
        <MbNavigationBar title="发表评价" />
        <MbListView
          id="MbListView_reviews"
          dataset="MbDataSet_dnec1UUI"
          hiddenFootText
          showEmptyView={this.MbDataSet_x81BuHd2.standing !== 'asked'}
          item={Review}
        />
        <Foot>
          <MainButton id="MbButton_CjyRO0nm" title="提交" />
        </Foot>
      </>
    );
  },
});

const Review = (review: Row) => <ReviewCard review={review} />;
