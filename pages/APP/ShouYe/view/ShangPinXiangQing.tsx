import { page } from '#/framework/runtime/page/MbComponent';
import { jtySe78D } from '../dataset/ShangPinXiangQing';
import handlers from '../func/ShangPinXiangQing';
import GoodsDetail from './ShangPinXiangQing_ZuJian';

/** 商品详情. Opened with `FgoodsId`. With `goods`, their row in a list, there is something to see at once. */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white' },
  // Takes the conditions of pushes that name it.
  datasets: { MbDataSet_fSigTawc: { model: jtySe78D } },

  render() {
    const { FgoodsId, goods } = this.getPushCustomData() ?? {};
    return <GoodsDetail FgoodsId={FgoodsId} goods={goods} style={{ flex: 1 }} />;
  },
});
