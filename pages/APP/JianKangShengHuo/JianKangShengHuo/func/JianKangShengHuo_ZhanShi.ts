import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { ListedPosts } from '../dataset/JianKangShengHuo_LieBiao';
import type { Told } from './feed';

export type Post = RowOf<typeof ListedPosts, 'FGUID' | 'FNUMBER'>;

export type PostsPage = PageWith<{
  props: {
    /** Without one it shows what the mall recommends. */
    category?: string;
  };
}>;

export default handlers<PostsPage>({
  __didMount_LieBiao() {
    void this.MbPushData_OHf2wtAH.prepare({ quietly: true });
    const { category } = this.props;
    return this.MbDataSet_xH62rcjp.load(category ? { FdataType: category } : { Frecommend: 1 });
  },

  /** A card. */
  onPress_TVD2InBc({ data: { FGUID }, index }: MbListViewItem<Post>) {
    return this.MbPushData_OHf2wtAH.push<Told>({ FGUID, index, type: this.props.category ?? '推荐' });
  },

  /** The member has marked the post with that number, or taken the mark away, where it fills the screen. */
  callback_OHf2wtAH({ type, key, value }: { type: string; key: string; value: boolean }) {
    const post = this.MbDataSet_xH62rcjp.models.find(({ data }) => data.FNUMBER === key);
    if (type === 'collect') post?.merge('Fid_T7', value ? key : null);
  },
});
