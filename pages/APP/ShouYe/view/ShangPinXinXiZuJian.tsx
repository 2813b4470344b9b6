import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { GoodsLine, type GoodsLineProps } from '#/pages/shared/goods/GoodsLine';

/** 商品信息组件: the goods line under its own address. */
export default page<PageWith<{ props: GoodsLineProps }>>({
  render() {
    return <GoodsLine {...this.props} />;
  },
});
