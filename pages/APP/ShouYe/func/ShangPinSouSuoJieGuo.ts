import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { detailOf } from '#/pages/shared/goods/cardOf';
import { rememberSearch } from '#/pages/shared/goods/searchHistory';

export default handlers({
  __didMount_ShangPinSouSuoJieGuo() {
    return find(this, this.getPushCustomData()?.param);
  },

  onPress_goodsFound({ data }) {
    return this.MbPushData_U6lYFVVE.push(detailOf(data));
  },
});

const find = (page: MbComponent, Fname?: string) => page.MbDataSet_Tn9rfGMu.load({ Fname });

export function search(page: MbComponent, word: string) {
  if (word) void rememberSearch('商品', word);
  return find(page, word);
}
