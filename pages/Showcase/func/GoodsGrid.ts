/*
 * Loads the products of one category when the grid mounts; the category comes in as a prop.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

export type GoodsGrid = PageWith<{ props: { category: string } }>;

export default handlers<GoodsGrid>({
  __didMount_GoodsGrid() {
    return this.MbDataSet_products.load({ cdion_category: this.props.category });
  },
});
