import { createRef } from 'react';
import { FileUtils } from '#/framework/core/files/FileUtils';
import { t } from '#/framework/core/i18n';
import { AttachmentList, type NewFile } from '#/framework/form/AttachmentList';
import { filesOf, saveWithFiles } from '#/framework/form/attachments';
import { FileTiles } from '#/framework/form/FileTiles';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';
import { ImageVideoPicker } from '#/framework/function/ImageVideoPicker';
import { explainAndRequest, explainRefusal, isGranted } from '#/framework/function/permission';
import { AudioRecordModal } from '#/framework/media/AudioRecordModal';
import { alert, alert2 } from '#/framework/runtime/Alert5';

interface AttachmentProps {
  fileType?: 'image' | 'audio';
  /** The most files that fit. */
  fileNum?: number;
}

const empty = new AttachmentList(() => {});

/** Pictures or voice clips that belong to the record. Each is sent to the server as soon as it is there. */
class AttachmentField extends FormField<AttachmentProps> {
  private fileNum = this.props.fileNum;
  private recorder = createRef<AudioRecordModal>();

  componentDidMount() {
    super.componentDidMount();
    this.componentDidUpdate();
  }

  componentDidUpdate() {
    if (this.record) this.files.read(this.getCurValue());
  }

  private get files() {
    return this.record ? filesOf(this.record, this.props.field!) : empty;
  }

  setFileNum(fileNum: number) {
    this.fileNum = fileNum;
    this.forceUpdate();
  }

  // Adding

  private get room() {
    return this.fileNum ? this.fileNum - this.files.count : Infinity;
  }

  /** Whether another file fits. If none does, the member is told. */
  private hasRoom(count = 1) {
    if (this.room >= count) return true;
    alert(t('common_hint'), t('Attachment_hintLimitNum', { num: this.fileNum }));
    return false;
  }

  private add(files: NewFile[]) {
    const { room } = this;
    this.hasRoom(files.length);
    const record = this.ensureRecord();
    if (!record) return;
    saveWithFiles(record.store, (isBusy) => (isBusy ? this.page.showHUD() : this.page.dismissHUD()));
    this.files.add(files.slice(0, room));
  }

  private pick = (source: 'launchImageLibrary' | 'launchCamera') => {
    if (this.hasRoom()) void ImageVideoPicker[source]({}, (answer) => answer.success && this.add(answer.result));
  };

  __tapVoice = async () => {
    const title = t('Permission_rationaleTitleAudio');
    const result = await explainAndRequest('microphone', title, t('Permission_rationaleMessageAudio'));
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

  private get sources() {
    if (this.isReadonly) return [];
    if (this.props.fileType === 'audio') {
      return [{ icon: 'mic-outline', label: '录音', open: this.__tapVoice }];
    }
    return [
      { icon: 'image-outline', label: t('Attachment_openGallery'), open: () => this.pick('launchImageLibrary') },
      { icon: 'camera-outline', label: t('Attachment_openCamera'), open: () => this.pick('launchCamera') },
    ];
  }

  protected renderContent() {
    const { files } = this;
    const remove = (id: string) =>
      alert2(t('common_hint'), t('Attachment_hintDelete'), [
        { text: t('common_cancel') },
        { text: t('common_confirm'), onPress: () => files.remove(id) },
      ]);
    return (
      <FileTiles
        files={files.files}
        sources={this.sources}
        limit={this.fileNum}
        remove={this.isReadonly ? undefined : remove}
        retry={(id) => this.hasRoom() && files.retry(id)}
      />
    );
  }

  render() {
    return (
      <>
        {super.render()}
        {this.props.fileType === 'audio' && (
          <AudioRecordModal ref={this.recorder} finishAudioRecord={this.finishAudioRecord} />
        )}
      </>
    );
  }
}

export const MbFormAttachment = inForm(AttachmentField);
