/*
 * Puts the goods detail on a white page and lets it fill the height.
 */
import { page } from '#/framework/runtime/page/MbComponent';
import GoodsDetail from './ShangPinXiangQing_ZuJian';

/** 商品详情 */
export default page({
  look: { pageBackgroundColor: 'white' },
  render: () => <GoodsDetail style={{ flex: 1 }} />,
});
