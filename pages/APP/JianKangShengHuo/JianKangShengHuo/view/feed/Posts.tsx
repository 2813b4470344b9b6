/*
 * Wraps the list so that it pages by one screen at a time and draws its rows as whole posts. The
 * caller names the data set and may add an id.
 */
import { StyleSheet } from 'react-native';
import { MbListView } from '#/framework/components';
import type { MbListViewProps } from '#/framework/components/list/MbListView';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { Model } from '#/framework/data/Model';
import type { Post } from '../../func/onePost';
import { WholePost } from './WholePost';

/** A list of posts, each of which fills the screen. */
export const Posts = (props: Omit<MbListViewProps, 'item'> & { id?: string }) => (
  <MbListView {...props} pagingEnabled hiddenFootText showsVerticalScrollIndicator={false} style={styles.list} item={drawn} />
);

/**
 * The row is passed over in favour of its model, because turning the star merges new values into
 * the model.
 */
const drawn = (_post: Post, { model, index }: MbListViewItem<Post>) => <WholePost post={model as Model} index={index} />;

const styles = StyleSheet.create({ list: { flex: 1 } });
