/*
 * Form field for one side of an identity card, holding a single picture. SideField inherits the
 * choosing, removing and retrying from PicturesField and passes them to Side, which draws either
 * the sample to press or the picture itself. inForm then makes the class usable as a field of a
 * dataset.
 */
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import type { AttachmentList } from '#/framework/form/AttachmentList';
import { picturesIn, Tile } from '#/framework/form/FileTiles';
import { inForm } from '#/framework/form/inForm';
import { PicturesField } from '#/framework/form/MbFormPictures';
import { File } from '#/framework/function/files/File';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { useStore } from '#/framework/runtime/overlays/store';
import { SampleSide, sideShape, type CardSide } from '#/pages/shared/member/IdentityCard';

interface SideProps {
  side: CardSide;
  /** What the member is told when he adds a second picture. */
  taken: string;
}

class SideField extends PicturesField<SideProps> {
  /**
   * One picture for each side; a further one is answered by tellLimit with the text in `taken`.
   */
  protected fileNum = 1;

  protected tellLimit() {
    refuse(this.props.taken);
  }

  protected renderContent() {
    const { files, choosePicture, remove, retry } = this;
    return <Side side={this.props.side} {...{ files, choosePicture, remove, retry }} />;
  }
}

interface Deeds {
  files: AttachmentList;
  choosePicture: () => void;
  remove: (id: string) => void;
  retry: (id: string) => void;
}

/**
 * A function component, because useStore is a hook and can't be called from the render methods of
 * the class above. It redraws when the list of files changes.
 */
function Side({ side, files, choosePicture, remove, retry }: Deeds & { side: CardSide }) {
  const listed = useStore(files.files);
  // An empty list leaves `file` undefined, and the sample shows again, as after a removal.
  const [file] = listed;
  return (
    <View style={styles.side}>
      {file ? (
        <Tile
          file={file}
          open={() => File.openImageViewer(picturesIn(listed), 0)}
          remove={() => remove(file.id)}
          retry={() => retry(file.id)}
          style={sideShape}
        />
      ) : (
        <PressArea onPress={choosePicture}>
          <SampleSide side={side} />
        </PressArea>
      )}
    </View>
  );
}

/** The picture of one side of an identity card. It takes the place of the sample. */
export const CardSideField = inForm(SideField);

const styles = StyleSheet.create({ side: { flex: 1 } });
