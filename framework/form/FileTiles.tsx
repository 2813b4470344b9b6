import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Picture } from '#/framework/components/picture/Picture';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { FileUtils } from '#/framework/core/files/FileUtils';
import { t } from '#/framework/core/i18n';
import type { AttachmentList, ListedFile } from '#/framework/form/AttachmentList';
import { UploadVeil } from '#/framework/form/UploadVeil';
import { File } from '#/framework/function/files/File';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { useStore } from '#/framework/runtime/overlays/store';
import { files as phone } from '#/platform/files';

interface FileTilesProps {
  list: AttachmentList;
  /** Where more files come from. */
  sources: { icon: string; label: string; open: () => void }[];
  /** How many files fit and how large they may be, in words. */
  limits?: string;
  /** Leaves out the count of the files. */
  hidesCount?: boolean;
  /** Without it the files can only be looked at. */
  remove?: (id: string) => void;
  retry: (id: string) => void;
}

const isPicture = ({ type }: ListedFile) => type.startsWith('image/');
const addressOf = ({ uri, url }: ListedFile) => (uri ? phone.url(uri) : url);

/** The addresses of the pictures among the files. */
export const picturesIn = (files: readonly ListedFile[]) => files.filter(isPicture).map((file) => ({ url: addressOf(file) }));

/** Files side by side, under a line that counts them and folds them away. */
export function FileTiles({ list, sources, limits, hidesCount, remove, retry }: FileTilesProps) {
  const [isOpen, setOpen] = useState(true);
  const listed = useStore(list.files);
  const pictures = listed.filter(isPicture);
  const size = FileUtils.stringWithFileSize(list.size);
  // The count takes room in proportion to its text: with large texts the buttons stand below it.
  const count = [styles.count, { minWidth: 8 * DefaultTheme.grown(12) }];

  const open = (file: ListedFile) => {
    if (isPicture(file)) File.openImageViewer(picturesIn(listed), pictures.indexOf(file));
    // A recording goes by its type: its name may look like a video's.
    else if (file.type.startsWith('audio/')) navigate('AudioPlayer', { path: addressOf(file), fileName: file.fileName });
    else if (file.uri) File.openFile(file.uri, 'local', { fileName: file.fileName });
    else File.openFile(file.path, 'path', { fileName: file.fileName });
  };

  return (
    <View style={styles.all}>
      {(!hidesCount || sources.length > 0) && (
        <View style={styles.bar}>
          {hidesCount ? (
            <View style={count} />
          ) : (
            <PressArea aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={count}>
              <Icon5 type="ii" name="attach" size={16} color="#666" />
              <Words size="small" quiet>
                {t('Attachment_countAndSize', { count: listed.length, size })}
              </Words>
              <Icon5 type="ii" name={isOpen ? 'chevron-up' : 'chevron-down'} size={14} color="#666" />
            </PressArea>
          )}
          {!!limits && sources.length > 0 && (
            <Words size="small" quiet>
              {limits}
            </Words>
          )}
          {sources.map(({ icon, label, open: pick }) => (
            <PressArea key={icon} accessibilityLabel={label} onPress={pick} style={styles.source}>
              <Icon5 type="ii" name={icon} size={24} />
            </PressArea>
          ))}
        </View>
      )}
      {isOpen && listed.length > 0 && (
        <View style={styles.tiles}>
          {listed.map((file) => (
            <Tile
              key={file.uri ?? file.id}
              file={file}
              open={() => open(file)}
              remove={remove && (() => remove(file.id))}
              retry={() => retry(file.id)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

interface TileProps {
  file: ListedFile;
  open: () => void;
  remove?: () => void;
  retry: () => void;
  /** Sets the tile's size where it is no small square. */
  style?: StyleProp<ViewStyle>;
}

/** One file: what it is, how far its upload has come, and buttons to remove it or try again. */
export function Tile({ file, open, remove, retry, style }: TileProps) {
  const { fileName = '' } = file;
  const icon = FileUtils.getFileIconWidthName(fileName);
  return (
    <View>
      <PressArea accessibilityLabel={fileName} onPress={open} style={[styles.tile, style]}>
        {isPicture(file) ? (
          <Picture source={addressOf(file)} resizeMode="cover" />
        ) : (
          <>
            <Icon5 type="fa" name={icon} size={28} color={FileUtils.getIconColorForIcon(icon)} />
            <Words size="small" quiet numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
              {fileName}
            </Words>
          </>
        )}
      </PressArea>
      <UploadVeil file={file} retry={retry} />
      {remove && (
        <PressArea accessibilityLabel={t('common_delete')} hitSlop={8} onPress={remove} style={styles.remove}>
          <Icon5 type="ii" name="close" size={14} color="white" />
        </PressArea>
      )}
    </View>
  );
}

export const tileSide = 80;

const styles = StyleSheet.create({
  all: { flex: 1 },
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', minHeight: 40 },
  count: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 40, gap: 4 },
  source: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  // Room for the buttons on the corners.
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingTop: 8, paddingBottom: 12 },
  tile: {
    width: tileSide,
    height: tileSide,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#f5f5f7',
  },
  name: { maxWidth: tileSide - 12 },
  remove: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: '#555',
  },
});
