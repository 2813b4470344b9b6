import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { rememberSearch } from '#/pages/shared/goods/searchHistory';
import type { Results } from './ShangPinSouSuoJieGuo';

export default handlers<Results>({
  __didMount_DianPuSouSuoJieGuo() {
    return find(this, this.getPushCustomData()?.param);
  },
});

/** Searches for a word without the blanks around it, which it may have if it was copied. */
const find = ({ MbDataSet_bI95vVjZ: found }: MbComponent, word = '') => found.load({ Fname: String(word).trim() });

export function search(page: MbComponent, word: string) {
  if (word) void rememberSearch('店铺', word);
  return find(page, word);
}
