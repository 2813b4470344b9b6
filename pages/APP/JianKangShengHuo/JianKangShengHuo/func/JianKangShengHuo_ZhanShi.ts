import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { ListedPosts } from '../dataset/JianKangShengHuo_LieBiao';
import type { Told } from './feed';

export type Post = RowOf<typeof ListedPosts, 'FGUID' | 'FNUMBER'>;

export type PostsPage = PageWith<{
  props: {
    /** Without a category the page shows what the mall recommends. */
    category?: string;
  };
}>;

export default handlers<PostsPage>({
  __didMount_LieBiao() {
    void this.MbPushData_OHf2wtAH.prepare({ quietly: true });
    const { category } = this.props;
    return this.MbDataSet_xH62rcjp.load(category ? { FdataType: category } : { Frecommend: 1 });
  },

  /** A card opens its post over the whole screen. */
  onPress_TVD2InBc({ data: { FGUID }, index }: MbListViewItem<Post>) {
    return this.MbPushData_OHf2wtAH.push<Told>({ FGUID, index, type: this.props.category ?? '推荐' });
  },

  /** Shows the star that the member has turned on or off on the whole-screen page. `key` is the number of the post. */
  callback_OHf2wtAH({ type, key, value }: { type: string; key: string; value: boolean }) {
    const post = this.MbDataSet_xH62rcjp.models.find(({ data }) => data.FNUMBER === key);
    if (type === 'collect') post?.merge('Fid_T7', value ? key : null);
  },
});
