import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { StorageFunc } from '#/framework/function/StorageFunc';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { detailOf, type ListedGoods, type ToldGoods } from '#/pages/shared/goods/cardOf';

export type Recommendations = PageWith<{
  props: {
    /** Loads the goods at once. Without it they come when the page around calls `loadData`. */
    isAutoLoadData?: boolean;
  };
  state: { isSuggest?: boolean };
}>;

export default handlers<Recommendations>({
  __didMount_ShangPinTuiJian() {
    if (this.props.isAutoLoadData) this.callEventFunc('loadData');
    return this.callEventFunc('loadSuggest');
  },

  /** Reads whether the member wants recommendations. If he has never decided, he gets them. */
  async loadSuggest() {
    const kept = await StorageFunc.getStorage({ key: 'isSuggest' }).catch(() => undefined);
    if (kept && !this.isRemoved) this.setState({ isSuggest: !!kept.data });
  },

  loadData() {
    return this.MbDataSet_PyvBGKrW.load();
  },

  onPress_Kk2FgmIy({ data }: MbListViewItem<ListedGoods>) {
    return this.MbPushData_t5UYaguE.push<ToldGoods>(detailOf(data));
  },
});
