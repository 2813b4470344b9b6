import { createRef } from 'react';
import { ActionSheet } from '#/framework/components/picker/ActionSheet';
import { parseAttachments } from '#/framework/core/files/attachment';
import { FileUtils } from '#/framework/core/files/FileUtils';
import { t } from '#/framework/core/i18n';
import type { Model } from '#/framework/data/Model';
import { AttachmentList, type NewFile } from '#/framework/form/AttachmentList';
import { filesOf, saveWithFiles } from '#/framework/form/attachments';
import { FileTiles, picturesIn } from '#/framework/form/FileTiles';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';
import { ImageVideoPicker, type PickResult } from '#/framework/function/media/ImageVideoPicker';
import { explainAndRequest, explainRefusal, isGranted } from '#/framework/function/permission/permission';
import { AudioRecordModal } from '#/framework/media/AudioRecordModal';
import { alert, askFirst } from '#/framework/runtime/overlays/Alert5';
import type { PickOptions } from '#/platform/pictures';

interface AttachmentProps {
  /** What can be added: "image", "video", "audio", or several of these words. Without them all can. */
  fileType?: string;
  /** The most files that fit, and the most megabytes of all together. */
  fileNum?: number;
  fileSize?: number;
  /** False leaves the count of the files out. */
  showAttachStaticis?: boolean;
}

const megabyte = 1024 * 1024;

/** Pictures, videos or voice clips that belong to the record. Each is sent to the server as soon as it is there. */
export class AttachmentField<Props = {}> extends FormField<AttachmentProps & Props> {
  protected fileNum: number | undefined = this.props.fileNum;
  /** The files of a field without a record: nobody keeps what changes in them. */
  private own = new AttachmentList(() => {});
  /** How the record's text for the files is written. */
  protected format?: { hasEndings?: boolean };
  private recorder = createRef<AudioRecordModal>();
  /** What the files were read from. */
  private source?: { record?: Model; value?: unknown };

  componentDidMount() {
    super.componentDidMount();
    this.componentDidUpdate();
    const { id, dataset } = this.props;
    if (id && dataset) this.page?.dataStateManager.registerAttachmentComponent(dataset, this.field, id);
  }

  componentDidUpdate() {
    const { record, source } = this;
    const { value = this.getCurValue() } = this.props;
    if (source && record === source.record && value === source.value) return;
    this.source = { record, value };
    this.files.read(value);
    if (this.state.refusal) this.setState({ refusal: undefined });
  }

  protected get files() {
    return this.record ? filesOf(this.record, this.field, this.format) : this.own;
  }

  // What pages call

  /** Shows these files, until the record gets others. */
  setValue(value: any) {
    this.files.read(value);
    super.setValue(value);
  }

  setFileNum(fileNum: number) {
    this.fileNum = fileNum;
    this.forceUpdate();
  }

  getValue() {
    return this.files.value;
  }

  checkIsAllFileUploaded() {
    return this.files.isComplete;
  }

  getImages() {
    return picturesIn(this.files.files.get());
  }

  // Adding

  private get room() {
    return this.fileNum ? this.fileNum - this.files.count : Infinity;
  }

  /** Whether another file fits. If none does, the member is told. */
  protected hasRoom(count = 1) {
    if (this.room < count) this.tellLimit();
    return this.room >= count;
  }

  protected tellLimit() {
    alert(t('common_hint'), t('Attachment_hintLimitNum', { num: this.fileNum }));
  }

  /** The files that fit within the size limit, of which `present` bytes are taken. */
  protected lightEnough(files: NewFile[], present: number) {
    const { fileSize = 0 } = this.props;
    if (!fileSize) return files;
    let size = present;
    const fitting = files.filter((file) => {
      const fits = size + file.fileSize <= fileSize * megabyte;
      if (fits) size += file.fileSize;
      return fits;
    });
    if (fitting.length < files.length) alert(t('common_hint'), t('Attachment_hintLimitSize', { size: fileSize }));
    return fitting;
  }

  /** The files of the record that the member is filling, which a save waits for. */
  protected openFiles() {
    const record = this.ensureRecord();
    if (!record) return this.own;
    saveWithFiles(record.store, (isBusy) => (isBusy ? this.page.showHUD() : this.page.dismissHUD()));
    return filesOf(record, this.field, this.format);
  }

  protected add(files: NewFile[]) {
    const { room } = this;
    this.hasRoom(files.length);
    const list = this.openFiles();
    list.add(this.lightEnough(files.slice(0, room), list.size));
  }

  protected pick = (source: 'library' | 'camera', mediaType: PickOptions['mediaType']) => {
    if (!this.hasRoom()) return;
    const take = (answer: PickResult) => answer.success && this.add(answer.result);
    if (source === 'camera') void ImageVideoPicker.launchCamera({ mediaType }, take);
    else void ImageVideoPicker.launchImageLibrary({ mediaType }, take, 'photo_library');
  };

  /** A picture from the library or the camera, as the member likes. */
  protected choosePicture = () =>
    ActionSheet.alert(t('Attachment_selectImage'), '', [
      { text: t('Attachment_openGallery'), onPress: () => this.pick('library', 'photo') },
      { text: t('Attachment_openCamera'), onPress: () => this.pick('camera', 'photo') },
    ]);

  protected question = t('Attachment_hintDelete');
  protected remove = (id: string) => askFirst(this.question, () => this.files.remove(id));

  protected retry = (id: string) => void (this.hasRoom() && this.files.retry(id));

  __tapVoice = async () => {
    if (!this.hasRoom()) return;
    const result = await explainAndRequest('microphone');
    const refused = t('Media_audio_hintNoPermission');
    if (isGranted(result)) this.recorder.current?.show();
    else explainRefusal(result, refused, refused);
  };

  private finishAudioRecord = async (uri: string, fileName: string, _seconds: number, type: string) => {
    const fileSize = await FileUtils.getFileSize(uri);
    this.add([{ uri, fileName, fileSize, type }]);
  };

  // Drawing

  protected get isVertical() {
    return true;
  }

  protected kinds = this.props.fileType || 'image, video, audio';
  private takes = (kind: string) => this.kinds.includes(kind);

  private get sources() {
    if (this.isReadonly) return [];
    const [image, video, audio] = ['image', 'video', 'audio'].map(this.takes);
    const library = image && video ? 'mixed' : video ? 'video' : 'photo';
    const { pick } = this;
    return [
      { is: image || video, icon: 'image-outline', label: t('Attachment_openGallery'), open: () => pick('library', library) },
      { is: image, icon: 'camera-outline', label: t('Attachment_openCamera'), open: () => pick('camera', 'photo') },
      { is: video, icon: 'videocam-outline', label: '录像', open: () => pick('camera', 'video') },
      { is: audio, icon: 'mic-outline', label: '录音', open: this.__tapVoice },
    ].filter(({ is }) => is);
  }

  protected renderContent() {
    const { files, fileNum } = this;
    const { fileSize, showAttachStaticis = true } = this.props;
    const limits = [fileNum && `(最大个数:${fileNum})`, fileSize && t('Attachment_limitSize', { size: fileSize })];
    return (
      <FileTiles
        list={files}
        sources={this.sources}
        limits={limits.filter(Boolean).join(' ')}
        hidesCount={!showAttachStaticis}
        remove={this.isReadonly ? undefined : this.remove}
        retry={this.retry}
      />
    );
  }

  render() {
    return (
      <>
        {super.render()}
        {this.takes('audio') && <AudioRecordModal ref={this.recorder} finishAudioRecord={this.finishAudioRecord} />}
      </>
    );
  }
}

/** `parseValue` reads the files out of a record's text for them. */
export const MbFormAttachment = Object.assign(inForm(AttachmentField), { parseValue: parseAttachments });
