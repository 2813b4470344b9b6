/*
 * Loads the list on mounting, narrowed to the category from the props; without a category nothing
 * is loaded.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

export type CategoryPage = PageWith<{ props: { category?: string } }>;

export default handlers<CategoryPage>({
  __didMount_JianKang_YangSheng() {
    const { category } = this.props;
    if (category) return this.MbDataSet_S08TOEbp.load({ Ftype: category });
  },
});
