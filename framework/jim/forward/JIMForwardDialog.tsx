/*
 * Asks the member to confirm a forward, and then carries it out. `askToForward` first makes sure
 * that the file is there, then shows the dialog in `SiblingModal`. The dialog holds nothing but
 * the note and gives it to `send`, which closes the dialog, leaves the screen and goes on storing
 * the copies in the background.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogBox } from '#/framework/components/box/DialogBox';
import { MbTextInput } from '#/framework/components/input/MbTextInput';
import { Scroll } from '#/framework/components/list/Scroll';
import { showToast } from '#/framework/function/dialogs/toast';
import { MessageContent } from '#/framework/jim/cell/MessageContent';
import { fileOf, forwardTo, type Forwarded } from '#/framework/jim/forward/forwardTo';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { uses } from '#/framework/jim/kinds';
import { isGroup, type ChatAddress, type JIMMessage } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { Words } from '#/framework/runtime/layout/Words';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';
import { files } from '#/platform/files';

/** Shows what is about to go to whom. With "发送" it goes, and `leave` takes the member back to where he came from. */
export async function askToForward(message: Forwarded, targets: ChatAddress[], leave?: () => void) {
  // A message without a file gives undefined here and needs no check. Otherwise the file must
  // still be on the phone, since each target gets a copy of it.
  const file = fileOf(message);
  if (file && !(await files.exists(file))) return refuse('文件不存在');
  const send = async (note: string) => {
    SiblingModal.hide();
    leave?.();
    // Not waited for: remembering the targets must not delay the sending.
    for (const { chatId, chatName, chatType } of targets) void JIMStore.saveForwardUser(chatId, chatName, chatType);
    const stored: boolean[] = [];
    // One target after the other, each with its note right behind the message. A target that fails
    // adds false and does not keep the next from its turn.
    for (const target of targets) stored.push(await forwardTo(message, target, note));
    // A single failure is enough for the toast to stay away.
    if (stored.every(Boolean)) void showToast({ title: '已发送', duration: 1000, mask: false });
  };
  SiblingModal.show(<JIMForwardDialog message={message} targets={targets} send={send} />, styles.ground);
}

interface JIMForwardDialogProps {
  message: Forwarded;
  targets: ChatAddress[];
  /**
   * The note arrives trimmed; when it is empty, no second message is sent.
   */
  send: (note: string) => void;
}

function JIMForwardDialog({ message, targets, send }: JIMForwardDialogProps) {
  const [note, setNote] = useState('');
  // A single target has its name beside the picture, several have theirs with the avatars in a row
  // that scrolls sideways.
  const isAlone = targets.length === 1;
  return (
    <DialogBox
      title="发送给:"
      confirmText="发送"
      confirm={() => send(note.trim())}
      cancel={() => SiblingModal.hide()}
      style={styles.dialog}
    >
      <Scroll horizontal style={styles.fixed} contentContainerStyle={styles.targets}>
        {targets.map(({ chatId, chatName, chatType }) => (
          <View key={chatId} style={isAlone ? styles.alone : styles.target}>
            <JIMAvatar userId={chatId} title={chatName} isGroupChat={isGroup({ chatType })} showTitle={!isAlone} />
            {isAlone && <Words numberOfLines={1}>{chatName}</Words>}
          </View>
        ))}
      </Scroll>
      <Scroll style={styles.preview} contentContainerStyle={styles.content}>
        <MessageContent message={message as JIMMessage} />
      </Scroll>
      {uses[message.msgType]?.includes('note') && (
        <MbTextInput placeholder="给好友留言" value={note} onChangeText={setNote} style={styles.note} />
      )}
    </DialogBox>
  );
}

/**
 * When the dialog reaches its greatest height, only the preview shrinks and scrolls; the row of
 * targets keeps its height.
 */
const styles = StyleSheet.create({
  ground: { alignItems: 'center', justifyContent: 'center' },
  dialog: { width: 320, maxWidth: '88%', maxHeight: '85%' },
  fixed: { flexGrow: 0, flexShrink: 0 },
  targets: { gap: 8 },
  alone: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  target: { width: 64, alignItems: 'center' },
  preview: { flexGrow: 0, flexShrink: 1, borderRadius: 8, backgroundColor: '#f5f5f7' },
  content: { alignItems: 'center', padding: 12 },
  note: { borderRadius: 8, backgroundColor: '#f5f5f7' },
});
