/*
 * Browses the phone's folders by way of a FileLevels object, whose last level is the folder shown.
 * Entering, leaving, rereading and deleting all go through that object, and `useStore` brings its
 * changes back into the view. Pressing a folder enters it, while pressing a file opens it outside
 * the list.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { FileUtils } from '#/framework/core/files/FileUtils';
import { t } from '#/framework/core/i18n';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { FileLevels, renderSize, type FileEntry } from '#/framework/debug/FileLevels';
import { IconButton } from '#/framework/debug/IconButton';
import { File } from '#/framework/function/files/File';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { askFirst, attend } from '#/framework/runtime/overlays/Alert5';
import { useStore } from '#/framework/runtime/overlays/store';
import { files } from '#/platform/files';

/**
 * Detached from FileUtils, so `getFileName` runs without it as `this` and must not depend on it.
 */
const nameOf = FileUtils.getFileName;

/** The app's own files on the phone, from the folder that holds its downloads. */
export function FileExplorer() {
  // The function given to `useState` runs for the first render only, so one FileLevels serves as
  // long as the screen is mounted.
  const [levels] = useState(() => new FileLevels());
  // Cuts the last part off the download path to start in its parent: '/data/app/Download' gives
  // '/data/app'. The empty list of dependencies keeps later renders from entering the folder
  // again.
  useEffect(() => void attend(() => levels.enter(files.downloadPath.slice(0, files.downloadPath.lastIndexOf('/')))), []);
  // Undefined as long as no folder is open; the title then reads 'root' and refreshing does
  // nothing. The `shown!` further down holds because rows exist only when there is a level to take
  // them from.
  const shown = useStore(levels.levels).at(-1);
  const open = (path: string, { isDir }: FileEntry) =>
    isDir ? levels.enter(path) : File.openFile(`file://${path}`, 'local', { outOpen: true });
  // `shown` is the folder of the render in which the button was pressed, so the file is removed
  // from that folder even if another level is showing by the time of the answer.
  const remove = (file: FileEntry) =>
    askFirst(t('Attachment_hintDelete'), () => levels.remove(shown!, file), { isFinal: true });
  // Row keys contain the folder's path, so files of the same name in two folders do not share a
  // row. The size is compared with undefined, not tested for truth, so that an empty file still
  // shows its 0.
  return (
    <View style={styles.view}>
      <View style={[styles.head, styles.line]}>
        <IconButton label="上一级" name="left" onPress={() => levels.leave()} />
        <Words size="medium" style={styles.title}>
          {shown ? nameOf(shown.path) : 'root'}
        </Words>
        <IconButton label="刷新" name="sync" onPress={() => shown && levels.reread()} />
      </View>
      <FlatList
        data={shown?.files}
        keyExtractor={({ name }) => `${shown!.path}/${name}`}
        renderItem={({ item }) => (
          <View style={[styles.row, styles.line]}>
            <PressArea onPress={() => open(`${shown!.path}/${item.name}`, item)} style={styles.file}>
              <Icon5 size={20} {...iconOf(item)} style={styles.icon} />
              <View style={styles.words}>
                <Words numberOfLines={1}>
                  {item.name}
                  {item.size !== undefined && <Words color="#888">{`   ${renderSize(item.size)}`}</Words>}
                </Words>
                <Words size="small" color="#999" style={styles.time}>
                  {DateFunc.format(item.lastModified, 'YYYY-MM-DD HH:mm:ss')}
                </Words>
              </View>
            </PressArea>
            {!item.isDir && <IconButton label="删除" name="delete" color="blue" onPress={() => remove(item)} />}
          </View>
        )}
      />
    </View>
  );
}

/**
 * The folder test comes first, so a folder keeps its icon whatever its `ext` says. A file with an
 * empty or missing extension falls through to the plain gray icon.
 */
function iconOf({ isDir, ext }: FileEntry): Partial<IconOptions> {
  if (isDir) return { type: 'antdesign', name: 'folder1', color: '#fcd442' };
  if (ext) return { type: 'fa', name: FileUtils.getFileExtensionShowIcon(ext), color: '#5eb9f6' };
  return { type: 'antdesign', name: 'file1', color: '#c4c3c3' };
}

const styles = StyleSheet.create({
  view: { flex: 1, backgroundColor: 'white' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#f3f3f3' },
  head: { height: 50, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 6 },
  title: { flex: 1, textAlign: 'center' },
  row: { height: 50, flexDirection: 'row', alignItems: 'center', gap: 6, paddingRight: 6 },
  file: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  icon: { width: 40, textAlign: 'center' },
  words: { flex: 1 },
  time: { textAlign: 'right' },
});
