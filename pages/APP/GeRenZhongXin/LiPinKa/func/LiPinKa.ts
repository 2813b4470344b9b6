/*
 * Leads from a tapped design to the page that shows it, passing its number and its occasion's
 * place.
 */
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { RecommendedDesigns } from '../dataset/LiPinKa';
import { occasions } from './occasions';
import type { Told } from './TaoXuanLiPinKa';

export default handlers({
  /** One of the designs: the next page shows it alone. */
  onPress_nJiVjJPG({ data: { FNUMBER, Ftype } }: MbListViewItem<RowOf<typeof RecommendedDesigns, 'FNUMBER'>>) {
    // An unknown theme gives -1, and the tap does nothing. The first occasion has place 0, so the
    // check must be `>= 0`.
    const pageType = occasions.findIndex(({ theme }) => theme === Ftype);
    if (pageType >= 0) return this.MbPushData_XtvvvKlB.push<Told>({ FNUMBER, pageType });
  },
});
