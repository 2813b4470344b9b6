import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  __didMount_GoodsGrid() {
    return this.MbDataSet_products.load({ cdion_category: this.props.category });
  },
});
