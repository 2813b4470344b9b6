import { page } from '#/framework/runtime/page/MbComponent';
import GoodsDetail from './ShangPinXiangQing_ZuJian';

/** 商品详情. Opened with `FgoodsId`. With `goods`, their row in a list, there is something to see at once. */
export default page({
  look: { pageBackgroundColor: 'white' },
  render: () => <GoodsDetail style={{ flex: 1 }} />,
});
