/*
 * Draws one row for each file of an attachment list and draws again when the list's store changes.
 * A file whose upload has succeeded gets a player and, if the parent passes `onRemove`, a button;
 * with any other status it is a line of text. The parent does the removing, as this component only
 * hands over the id.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { Icon5, PressArea, Words } from '#/framework/components';
import { UploadStatus } from '#/framework/core/files/attachment';
import type { AttachmentList } from '#/framework/form/AttachmentList';
import { useStore } from '#/framework/runtime/overlays/store';
import YinPinShengWenFuJian from '../YinPinShengWenFuJian';

interface GreetingsProps {
  list: AttachmentList;
  /** Removes a greeting. Without it there is no button for that. */
  onRemove?: (id: string) => void;
}

/** The greetings that have arrived on the server, each with a player. */
export const Greetings = ({ list, onRemove }: GreetingsProps) => (
  <>
    {useStore(list.files).map(({ id, url, fileStatus }) =>
      fileStatus === UploadStatus.success ? (
        <View key={id} style={styles.greeting}>
          <YinPinShengWenFuJian url={url} style={styles.player} />
          {onRemove && (
            <PressArea accessibilityLabel="删除语音" onPress={() => onRemove(id)} style={styles.remove}>
              <Icon5 type="ii" name="trash-outline" size={20} color={quietColor} />
            </PressArea>
          )}
        </View>
      ) : (
        <Words key={id} quiet style={styles.sending}>
          语音发送中…
        </Words>
      ),
    )}
  </>
);

/**
 * The player takes the room that the button leaves. The button's 44 points leave 12 on each side
 * of the icon of 20, and the negative margin brings the icon to 4 points from the edge.
 */
const styles = StyleSheet.create({
  greeting: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
  player: { flex: 1, flexDirection: 'row' },
  remove: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', marginRight: -8 },
  sending: { marginTop: 12 },
});
