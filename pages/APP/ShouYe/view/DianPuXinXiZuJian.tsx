import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { ShopCard, type ShopCardProps } from '#/pages/shared/goods/ShopCard';

/** 店铺信息组件: the shop card under its own address. */
export default page<PageWith<{ props: ShopCardProps }>>({
  render() {
    return <ShopCard {...this.props} />;
  },
});
