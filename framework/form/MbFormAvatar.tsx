/*
 * Draws a form field that holds one picture, which a new one replaces. AvatarField inherits
 * picking, the size check and the upload list from AttachmentField. A tap opens choosePicture, the
 * picked file comes back through pick to add, and Avatar redraws from the list's store.
 */
import { View } from 'react-native';
import { MbAvatar } from '#/framework/components/picture/MbAvatar';
import type { AttachmentList, NewFile } from '#/framework/form/AttachmentList';
import { picturesIn } from '#/framework/form/FileTiles';
import { inForm } from '#/framework/form/inForm';
import { AttachmentField } from '#/framework/form/MbFormAttachment';
import { UploadVeil } from '#/framework/form/UploadVeil';
import { File } from '#/framework/function/files/File';
import { useStore } from '#/framework/runtime/overlays/store';

interface AvatarProps {
  /** The picture's width and height. */
  size?: number;
  rounded?: boolean;
  resizeMode?: 'cover' | 'contain';
  /** Where nothing can be entered, a tap shows the picture over the whole screen. */
  tapViewer?: boolean;
}

class AvatarField extends AttachmentField<AvatarProps> {
  /**
   * Set after the parent's own initializer, so it wins over fileType. Without 'audio' in it, the
   * inherited render mounts no recorder.
   */
  protected kinds = 'image';

  /**
   * The old picture gives way, so 0 bytes count as taken. With fileSize 2, a 3 MB picture brings
   * an alert, openFiles is not called and the old picture stays.
   */
  protected add([picture]: NewFile[]) {
    if (this.lightEnough([picture], 0).length) this.openFiles().add([picture], { isReplacing: true });
  }

  /**
   * Undefined for a read-only field without tapViewer or without a picture.
   */
  private get action() {
    if (!this.isReadonly) return this.choosePicture;
    return this.props.tapViewer && !this.isEmpty() ? () => File.openImageViewer(this.getImages()) : undefined;
  }

  protected get isVertical() {
    return this.props.direction === 'vertical';
  }

  protected renderContent() {
    const { size, rounded, resizeMode } = this.props;
    const icon = this.isReadonly ? 'image-outline' : 'add';
    const look = { size, rounded, resizeMode, icon };
    return <Avatar files={this.files} label={this.title} onPress={this.action} {...look} />;
  }
}

interface PictureProps extends Omit<AvatarProps, 'tapViewer'> {
  files: AttachmentList;
  icon: string;
  label: string;
  onPress?: () => void;
}

/**
 * A function component, because useStore is a hook and a class cannot call one. Props passed as
 * undefined take the defaults here: at size 100 a rounded veil gets radius 50.
 */
function Avatar({ files, icon, label, onPress, size = 100, rounded = true, resizeMode = 'cover' }: PictureProps) {
  const listed = useStore(files.files);
  return (
    <View style={{ marginVertical: 8 }}>
      <MbAvatar
        source={picturesIn(listed)[0]?.url}
        icon={{ type: 'ii', name: icon, color: '#666' }}
        size={size}
        rounded={rounded}
        resizeMode={resizeMode}
        accessibilityLabel={label}
        onPress={onPress}
      />
      {listed[0] && (
        <UploadVeil file={listed[0]} retry={() => files.retry(listed[0].id)} borderRadius={rounded ? size / 2 : 0} />
      )}
    </View>
  );
}

/** One picture, such as the member's own. Another one takes its place. */
export const MbFormAvatar = inForm(AvatarField);
