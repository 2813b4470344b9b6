import { UploadStatus } from '#/framework/core/files/attachment';
import { FileUtils } from '#/framework/core/files/FileUtils';
import { UsUtils } from '#/framework/core/session';
import type { RowOf } from '#/framework/data/entity';
import { AttachmentList } from '#/framework/form/AttachmentList';
import { MediaFunc } from '#/framework/function/media/MediaFunc';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent, PageWith } from '#/framework/runtime/page/MbComponent';
import { cityHere, lookForCity, sendComment, writeComment } from '#/pages/shared/comments/sendComment';
import type { PostComments } from '../dataset/JianKangShengHuo_PingLun';

export type PostComment = RowOf<typeof PostComments, 'FGUID' | 'FNUMBER' | 'Fid'>;

/** The post's number. */
export type Told = { FNUMBER: string };

export type CommentsPanel = PageWith<{
  told: Told;
  /** Number of the post whose comments are shown. */
  post?: string;
  /** The picture that goes along with the next comment. */
  picture: AttachmentList;
  /** Comments that could not be sent, by their posts: another post may be shown by now. */
  unsent: Map<string | undefined, Unsent>;
  /** When the last comment was sent. */
  sentAt: number;
  /** The search for the city in which the member writes. It runs once, and ends after some seconds in any case. */
  search?: Promise<void>;
  props: {
    /** Closes the layer in which another page shows the comments. */
    OnPress_back?: (page: MbComponent<any, any>) => void;
  };
  state: {
    /** Comments that the list does not hold yet, the newest first. */
    sent: Sent[];
    /** Whether the newest of them is on its way to the server. */
    isSending?: boolean;
  };
}>;

interface Unsent {
  FGUID: string;
  Fcontent: string;
  picture: AttachmentList;
}

type Sent = Unsent & Pick<PostComment, 'SYS_FOPERATORNAME' | 'fuserphoto_QR'> & { post?: string };

export default handlers<CommentsPanel>({
  __initPage_PingLun() {
    this.post = this.getPushCustomData()?.FNUMBER;
    this.picture = noPicture();
    this.unsent = new Map();
    this.sentAt = -Infinity;
  },

  /** Shows the comments of this post. Other pages keep the panel, and call this for one post after the other. */
  initData(FNUMBER: string) {
    if (FNUMBER !== this.post) this.MbDataSet_DmP5D2dJ.clear();
    this.post = FNUMBER;
    this.loadGiven({ FNUMBER });
    giveBack(this);
  },

  /** Drops the sent comments that the list holds by now. A list that was read too early does not have them yet. */
  afterload_DmP5D2dJ() {
    const listed = new Set(this.MbDataSet_DmP5D2dJ.rows<PostComment>().map(({ FGUID }) => FGUID));
    this.setState(({ sent }) => ({ sent: sent.filter(({ FGUID }) => !listed.has(FGUID)) }));
  },
});

const noPicture = () => new AttachmentList(() => {});

export function close(page: CommentsPanel) {
  if (page.props.OnPress_back) page.props.OnPress_back(page);
  else page.goBack();
}

export async function choosePicture(page: CommentsPanel) {
  const { path, size, mime } = await MediaFunc.chooseCropImage();
  page.picture.add([{ uri: path, fileName: FileUtils.getFileName(path), fileSize: size, type: mime }], { isReplacing: true });
}

export const removePicture = ({ picture }: CommentsPanel, id: string) => askFirst('是否要删除图片?', () => picture.remove(id));

/** Puts a comment that could not be sent under this post back into the text box, before the words typed meanwhile. */
function giveBack(page: CommentsPanel) {
  const { post, unsent, MbTextInput_Txy8yvu4: input, MbDataSet_written: written } = page;
  const comment = unsent.get(post);
  if (!comment || page.state.isSending) return;
  unsent.delete(post);
  const { FGUID, Fcontent, picture } = comment;
  written.clear();
  written.add({ FGUID });
  input.setValue(Fcontent + input.getValue());
  if (!page.picture.count) page.picture = picture;
  page.redraw();
}

/** "发送": the comment shows at once, and comes back into the text box when it cannot be sent. */
export async function send(page: CommentsPanel) {
  const { post, picture, MbTextInput_Txy8yvu4: input, MbDataSet_written: written } = page;
  const Fcontent = input.getValue();
  if (!Fcontent) {
    // A second tap right after sending is meant for the comment that has just gone.
    if (performance.now() - page.sentAt > 1500) MessageManager.show('请输入评论内容', 'warn');
    return;
  }
  // Comments are sent one after the other: what is typed meanwhile waits in the box.
  if (page.state.isSending || !writeComment(written, { Fid: post, Fpid: '-1', Fcontent })) return;

  const { FGUID } = written.data[0];
  const { fusername: SYS_FOPERATORNAME, fuserphoto: fuserphoto_QR } = UsUtils.userInfo ?? {};
  const comment = { FGUID, post, Fcontent, SYS_FOPERATORNAME, fuserphoto_QR, picture };
  page.setState(({ sent }) => ({ sent: [comment, ...sent], isSending: true }));
  page.sentAt = performance.now();
  page.picture = noPicture();
  input.clean();
  page.MbListView_bCHjNrfc.scrollToOffset(0);
  try {
    await (page.search ??= lookForCity());
    writeComment(written, { Flocation: cityHere(), Fimg: await valueOf(picture) });
    await sendComment(written);
    page.tellHost('updateCommentData', post);
  } catch {
    // The message bar has told why.
    written.clear();
    page.unsent.set(post, comment);
    page.setState(({ sent }) => ({ sent: sent.filter((one) => one !== comment) }));
  }
  page.setState({ isSending: false }, () => giveBack(page));
}

/** The text that the comment keeps of its picture. A picture that got lost on its way is sent once more. */
async function valueOf(picture: AttachmentList) {
  await picture.settled();
  for (const { id, fileStatus } of picture.files.get()) if (fileStatus === UploadStatus.failed) picture.retry(id);
  await picture.settled();
  if (!picture.isComplete) throw new Error('The picture has not arrived');
  return picture.value;
}
