import { handlers } from '#/framework/runtime/page/handlers';

export default handlers({
  /** Whatever is bound to the data set follows its current record. */
  onPress_nextItem() {
    const { MbDataSet_products: products } = this;
    const next = products.indexOf(products.curRecord) + 1;
    products.setCurRecord(products.at(next) ?? products.first());
  },
});
