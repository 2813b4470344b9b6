/*
 * Handlers of the list of favourites: mounting prepares the push of the whole-screen page, and
 * pressing a card pushes it with the post's id and its place in the list.
 */
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { FavouritePosts } from '../dataset/JianKangShengHuo_ShouCang';
import type { Told } from './feed';

export type FavouritePost = RowOf<typeof FavouritePosts, 'Fid' | 'FGUID_VX'>;

export default handlers({
  __didMount_ShouCang() {
    void this.MbPushData_OHf2wtAH.prepare({ quietly: true });
  },

  /** A card opens its post over the whole screen. */
  onPress_TVD2InBc({ data: { FGUID_VX: FGUID }, index }: MbListViewItem<FavouritePost>) {
    // The row holds the post's id as FGUID_VX, while the page that opens reads it as FGUID.
    return this.MbPushData_OHf2wtAH.push<Told>({ FGUID, index });
  },
});
