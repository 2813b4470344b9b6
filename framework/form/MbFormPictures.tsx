import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import type { AttachmentList, NewFile } from '#/framework/form/AttachmentList';
import { picturesIn, Tile, tileSide } from '#/framework/form/FileTiles';
import { inForm } from '#/framework/form/inForm';
import { AttachmentField } from '#/framework/form/MbFormAttachment';
import { File } from '#/framework/function/files/File';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { useStore } from '#/framework/runtime/overlays/store';

/** Pictures that go along with what the member writes. */
export class PicturesField<Props = {}> extends AttachmentField<Props> {
  protected kinds = 'image';
  protected format = { hasEndings: true };
  protected question = '是否删除?';

  /** If there are too many pictures, none is added: the member knows best which ones to leave out. */
  protected add(pictures: NewFile[]) {
    if (this.hasRoom(pictures.length)) super.add(pictures);
  }
}

interface SeveralProps {
  /** The text on the tile that adds pictures. */
  prompt: string;
  /** Follows the number when the member is told that there are too many: "条凭证". */
  unit: string;
}

class SeveralPictures extends PicturesField<SeveralProps> {
  protected tellLimit() {
    refuse(`最多上传${this.fileNum}${this.props.unit}`);
  }

  protected renderContent() {
    const { prompt } = this.props;
    const { files, fileNum, choosePicture, isReadonly, retry } = this;
    return (
      <View style={styles.tiles}>
        {!isReadonly && (
          <PressArea onPress={choosePicture} style={styles.add}>
            <Icon5 type="qor" name="icon-paizhao" size={20} color="#666" />
            <Words size="small" quiet>
              {prompt}
            </Words>
            <Words size="small" quiet aria-hidden>{`最多${fileNum}张`}</Words>
          </PressArea>
        )}
        <Pictures files={files} remove={isReadonly ? undefined : this.remove} retry={retry} />
      </View>
    );
  }
}

interface ListedPictures {
  files: AttachmentList;
  remove?: (id: string) => void;
  retry: (id: string) => void;
}

function Pictures({ files, remove, retry }: ListedPictures) {
  const listed = useStore(files.files);
  return listed.map((file, index) => (
    <Tile
      key={file.uri ?? file.id}
      file={file}
      open={() => File.openImageViewer(picturesIn(listed), index)}
      remove={remove && (() => remove(file.id))}
      retry={() => retry(file.id)}
    />
  ));
}

/** A few pictures that go along with what the member writes, such as proofs. `fileNum` says how many. */
export const MbFormPictures = inForm(SeveralPictures);

const styles = StyleSheet.create({
  tiles: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingVertical: 12 },
  add: {
    // The tile grows with its text, which may be larger.
    minWidth: tileSide,
    minHeight: tileSide,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#999',
    borderRadius: 8,
  },
});
