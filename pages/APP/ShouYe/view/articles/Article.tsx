/*
 * Draws one article from top to bottom: title, author line, pictures, text. All of it comes from
 * the row it is given, except the member's own id, which decides whether the author line says if
 * he follows the author. That mark only informs; it cannot be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { lineColor } from '#/app/colors';
import { Words } from '#/framework/components';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { OrgFunc } from '#/framework/core/session';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { Author } from '#/pages/shared/articles/Author';
import { Gallery } from '#/pages/shared/layout/Gallery';

type Text = string | null;

/**
 * Each field may be missing or null, so a row with gaps can still be drawn.
 */
interface WrittenArticle {
  Ftitle?: Text;
  /** Plain text, in spite of its name. */
  FcontentHtml?: Text;
  /**
   * Without a value there is no gallery. The value is also the gallery's key, so other pictures
   * mount a new gallery instead of changing the one on the screen.
   */
  Fimg?: Text;
  Flocation?: Text;
  SYS_FWRITETIME?: Text;
  /**
   * When this is the member's own id, the follow mark is left out.
   */
  SYS_FOPERATOR?: Text;
  fusername_OX?: Text;
  fuserphoto_OX?: Text;
  Ftags_MU?: Text;
  /** The author's id, if the member follows him. */
  Fauthor_NW?: Text;
}

/** An article as it is read. */
export const Article = ({ article }: { article: WrittenArticle }) => (
  <View style={styles.article}>
    <Words size="large" strong>
      {article.Ftitle}
    </Words>
    <Author
      name={article.fusername_OX}
      face={article.fuserphoto_OX}
      tags={article.Ftags_MU}
      when={DateFunc.minuteOf(article.SYS_FWRITETIME)}
      place={article.Flocation}
    >
      {article.SYS_FOPERATOR !== OrgFunc.userId() && (
        <Words size="small" quiet style={styles.mark}>
          {typeof article.Fauthor_NW === 'string' ? '已关注' : '未关注'}
        </Words>
      )}
    </Author>
    {article.Fimg ? (
      <Gallery
        key={article.Fimg}
        sources={{ Fimg: article.Fimg }}
        imageResizeMode="cover"
        playInterval={2000}
        style={styles.pictures}
      />
    ) : null}
    <Words size="medium" style={{ lineHeight: DefaultTheme.grown(28) }}>
      {article.FcontentHtml}
    </Words>
  </View>
);

/**
 * Without `overflow: 'hidden'` the pictures would cover the rounded corners.
 */
const styles = StyleSheet.create({
  article: { gap: 16, padding: 16 },
  mark: { paddingHorizontal: 8, paddingVertical: 3, borderWidth: 1, borderColor: lineColor, borderRadius: 12 },
  pictures: { borderRadius: 12, overflow: 'hidden' },
});
