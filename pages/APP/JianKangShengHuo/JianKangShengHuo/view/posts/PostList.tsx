import { StyleSheet } from 'react-native';
import { MbListView } from '#/framework/components';
import type { MbListViewProps } from '#/framework/components/list/MbListView';

/** Cards of posts, two side by side. A tap opens them over the whole screen. */
export const PostList = (props: Pick<MbListViewProps, 'item' | 'renderEmptyView'>) => (
  <MbListView
    {...props}
    id="MbListView_TVD2InBc"
    dataset="MbDataSet_xH62rcjp"
    numColumns={2}
    refreshable
    pagination
    contentContainerStyle={styles.posts}
  />
);

const styles = StyleSheet.create({ posts: { paddingHorizontal: 7 } });
