import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbImage, Words } from '#/framework/components';
import { Author } from '#/pages/shared/articles/Author';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { changeLike } from '#/pages/shared/marks/changeMark';
import { Mark } from '#/pages/shared/marks/Mark';

type Text = string | null;

interface CommentProps {
  name?: Text;
  face?: Text;
  when?: Text;
  place?: Text;
  /** Members write plain text. */
  text?: Text;
  picture?: Text;
  /** How the server knows the comment, for likes. A comment that is still being sent has none, and cannot be liked. */
  likes?: { Fid: string; Ftype: '评论' | '评论_健康生活'; count?: number | null; isSet: boolean };
  /** What stands below the comment's words. */
  children?: ReactNode;
}

/** What a member has said of a post or an article. */
export const Comment = ({ name, face, when, place, text, picture, likes, children }: CommentProps) => (
  <View style={[styles.comment, !likes && styles.sent]}>
    <Author name={name} face={face} when={when} place={place}>
      {likes && (
        <Mark
          title="点赞"
          icons={['icon-dianzan', 'icon-dianzan']}
          count={likes.count}
          isSet={likes.isSet}
          change={(isLiked) => changeLike(likes.Fid, likes.Ftype, isLiked)}
          style={styles.likes}
        />
      )}
    </Author>
    <View style={styles.content}>
      {/* Thousands of empty lines would push all other comments away. */}
      <Words size="medium">{text?.replace(/\n\s*\n/g, '\n\n')}</Words>
      {picture ? <MbImage url={picture} tapViewer accessibilityLabel="评论图片" resizeMode="cover" style={styles.picture} /> : null}
      {children}
    </View>
  </View>
);

export const NoComments = () => <Nothing>还没有评论，来说第一句吧</Nothing>;

const styles = StyleSheet.create({
  comment: { gap: 6, paddingHorizontal: 16, paddingVertical: 10 },
  sent: { opacity: 0.6 },
  likes: { justifyContent: 'flex-end' },
  // The words begin under the name, and not under the face.
  content: { gap: 8, marginLeft: 60 },
  picture: { width: 100, height: 100, borderRadius: 8 },
});
