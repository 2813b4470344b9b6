/*
 * Lists reviews for reading only, from the same model and tag choices that FaBiaoPingJia uses for
 * writing.
 */
import { MbListView, MbNavigationBar } from '#/framework/components';
import type { Row } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { MyReviews } from '../dataset/FaBiaoPingJia';
import { reviewFields } from '../dataset/reviewFields';
import { ReviewCard } from './parts/ReviewCard';

/** 查看评价 */
export default page({
  datasets: {
    MbDataSet_YNflGgK6: { model: MyReviews, fields: reviewFields },
  },

  render: () => (
    <>
      <MbNavigationBar title="查看评价" />
      <MbListView dataset="MbDataSet_YNflGgK6" refreshable pagination hiddenFootText item={Review} />
    </>
  ),
});

/**
 * Stands outside render, so that the list is given the same function each time.
 */
const Review = (review: Row) => <ReviewCard review={review} readonly />;
