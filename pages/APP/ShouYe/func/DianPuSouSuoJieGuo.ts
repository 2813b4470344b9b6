import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { rememberSearch } from '#/pages/shared/goods/searchHistory';

export default handlers({
  __didMount_DianPuSouSuoJieGuo() {
    return this.MbDataSet_bI95vVjZ.load({ Fname: this.getPushCustomData()?.param });
  },
});

export function search(page: MbComponent, Fname: string) {
  if (Fname) void rememberSearch('店铺', Fname);
  return page.MbDataSet_bI95vVjZ.load({ Fname });
}
