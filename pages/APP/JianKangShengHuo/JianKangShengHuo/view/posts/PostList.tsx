import { StyleSheet } from 'react-native';
import { MbListView } from '#/framework/components';
import type { MbListViewProps } from '#/framework/components/list/MbListView';

/** Cards of posts, two side by side. A tap opens them over the whole screen. */
export const PostList = ({ item }: Pick<MbListViewProps, 'item'>) => (
  <MbListView
    id="MbListView_TVD2InBc"
    dataset="MbDataSet_xH62rcjp"
    numColumns={2}
    refreshable
    pagination
    contentContainerStyle={styles.posts}
    item={item}
  />
);

const styles = StyleSheet.create({ posts: { paddingHorizontal: 7 } });
