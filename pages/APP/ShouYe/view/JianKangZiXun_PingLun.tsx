/*
 * Lists the comments on an article above a bar for writing a new one. Reading and sending use
 * separate datasets: ListedComments feeds the list, and NewComments holds what is being sent.
 */
import { MbListView, MbNavigationBar } from '#/framework/components';
import { DateFunc } from '#/framework/core/values/DateFunc';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Comment, NoComments } from '#/pages/shared/comments/Comment';
import { WritingBar } from '#/pages/shared/comments/WritingBar';
import { whenSignedIn } from '#/pages/shared/member/member';
import { ListedComments, NewComments } from '../dataset/JianKangZiXun_PingLun';
import handlers, { send, type ArticleComments } from '../func/JianKangZiXun_PingLun';

/** 评论: what members say of an article. */
export default page<ArticleComments>({
  handlers,
  look: { pageBackgroundColor: 'white' },
  datasets: {
    MbDataSet_os94HOBg: { model: ListedComments, given: { Fid: 'FNUMBER' }, follows: ['articles', 'marks'] },
    /** The comment that is being sent. */
    MbDataSet_nA3J21S7: { model: NewComments },
  },

  // The bar's send asks whenSignedIn first and calls the imported send inside the callback, so
  // keep that call there: moved out, it would run without the check.
  render() {
    return (
      <>
        <MbNavigationBar title="评论" />
        <MbListView
          dataset="MbDataSet_os94HOBg"
          refreshable
          hiddenFootText
          renderEmptyView={NoComments}
          item={Listed}
        />
        <WritingBar id="MbTextInput_WnHwe5Ja" send={() => whenSignedIn(this, () => send(this))} />
      </>
    );
  },
});

/**
 * Maps a row to the shared Comment. A like is aimed at the comment's own FNUMBER with the type 评论,
 * not at the article. Whether it is already set follows from Fid_BB being filled: null gives
 * false, an id gives true.
 */
const Listed = (comment: RowOf<typeof ListedComments, 'FNUMBER'>) => (
  <Comment
    name={comment.fusername_2K}
    face={comment.fuserphoto_2K}
    when={DateFunc.minuteOf(comment.SYS_FWRITETIME)}
    place={comment.Flocation}
    text={comment.Fcontent}
    likes={{ Fid: comment.FNUMBER, Ftype: '评论', count: comment.plsum_MO, isSet: !!comment.Fid_BB }}
  />
);
