/*
 * Draws the panel of comments on one post: a head with the count, the list from the server, and a
 * bar to write in. Comments that were just sent stand above the list, drawn from `state.sent`
 * rather than from the data set. Writing and choosing a picture both go through `whenSignedIn`,
 * then on to the handlers with the panel itself as argument. `Attached` draws the pictures of the
 * comment being written as well as those of the sent ones.
 */
import { StyleSheet, View } from 'react-native';
import { textColor } from '#/app/colors';
import { Icon5, MbListView, Touchable } from '#/framework/components';
import { PanelHead } from '#/framework/components/box/PanelHead';
import type { AttachmentList } from '#/framework/form/AttachmentList';
import { picturesIn, Tile } from '#/framework/form/FileTiles';
import { File } from '#/framework/function/files/File';
import { useStore } from '#/framework/runtime/overlays/store';
import { page } from '#/framework/runtime/page/MbComponent';
import { Comment, NoComments } from '#/pages/shared/comments/Comment';
import { WritingBar } from '#/pages/shared/comments/WritingBar';
import { whenSignedIn } from '#/pages/shared/member/member';
import { PostComments } from '../dataset/JianKangShengHuo_PingLun';
import handlers, {
  choosePicture, close, removePicture, send, type CommentsPanel, type PostComment,
} from '../func/JianKangShengHuo_PingLun';

/** What members say of a post. The pages that show posts keep it in a layer, and name the post by `initData`. */
export default page<CommentsPanel>({
  handlers,
  look: { pageBackgroundColor: 'white' },
  state: { sent: [] },
  datasets: {
    MbDataSet_DmP5D2dJ: { model: PostComments, returnTotal: true, given: { Fid: 'FNUMBER' }, follows: ['articles', 'marks'] },
    /** The comment that is being sent. */
    MbDataSet_written: { model: PostComments, id: 'written' },
  },

  render() {
    // `post` is the one whose comments are open now. The same panel serves one post after another,
    // so it can change between drawings.
    const { post, MbDataSet_DmP5D2dJ: comments } = this;
    const { sent, isSending } = this.state;
    // `sent` can hold comments on several posts. With two on post A and one on post B, the panel
    // for A shows two of them in its header and leaves out the third. While one is shown, the view
    // for an empty list is held back, or it would say that there are no comments right below one.
    const coming = sent.filter((comment) => comment.post === post);
    return (
      <View style={styles.panel}>
        <PanelHead title={comments.data.length ? `${comments.total}条评论` : '评论'} close={() => close(this)} />
        <MbListView
          id="MbListView_bCHjNrfc"
          dataset="MbDataSet_DmP5D2dJ"
          refreshable
          pagination
          showEmptyView={!coming.length}
          renderEmptyView={NoComments}
          header={coming.map(({ FGUID, SYS_FOPERATORNAME, fuserphoto_QR, Fcontent, picture }) => (
            <Comment key={FGUID} name={SYS_FOPERATORNAME} face={fuserphoto_QR} text={Fcontent}>
              <Attached picture={picture} />
            </Comment>
          ))}
          item={Listed}
        />
        <WritingBar
          id="MbTextInput_Txy8yvu4"
          send={() => whenSignedIn(this, () => send(this))}
          isBusy={isSending}
          aside={
            <Touchable accessibilityLabel="添加图片" onPress={() => whenSignedIn(this, () => choosePicture(this))} style={styles.add}>
              <Icon5 type="qor" name="icon-tupian" size={22} color={textColor} />
            </Touchable>
          }
        >
          <Attached picture={this.picture} remove={(id) => removePicture(this, id)} />
        </WritingBar>
      </View>
    );
  },
});

/**
 * Draws a row from the server. Unlike the sent comments in the header, it has a time, a place and
 * likes, and its picture is a stored field instead of a list of attachments. `Fid_SI` is used
 * merely for its presence, which tells whether the like is set.
 */
const Listed = (comment: PostComment) => (
  <Comment
    name={comment.SYS_FOPERATORNAME}
    face={comment.fuserphoto_QR}
    when={comment.SQ_FWRITETIME}
    place={comment.Flocation}
    text={comment.Fcontent}
    picture={comment.Fimg}
    likes={{ Fid: comment.FNUMBER, Ftype: '评论_健康生活', count: comment.Flikes, isSet: !!comment.Fid_SI }}
  />
);

/** The picture that goes along with a comment, and how far it has come. */
function Attached({ picture, remove }: { picture: AttachmentList; remove?: (id: string) => void }) {
  // Reading the files through the store redraws the tiles when the files change, without the panel
  // having to pass anything down. A sent comment gives no `remove`, so its tile gets none either,
  // while a retry is offered in both places.
  const files = useStore(picture.files);
  return files.map((file) => (
    <View key={file.uri ?? file.id} style={styles.attached}>
      <Tile
        file={file}
        open={() => File.openImageViewer(picturesIn(files))}
        remove={remove && (() => remove(file.id))}
        retry={() => picture.retry(file.id)}
      />
    </View>
  ));
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: 'white' },
  add: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  // The room above is for the button on the picture's corner.
  attached: { alignSelf: 'flex-start', paddingTop: 8 },
});
