import { useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type TextStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Touchable } from '#/framework/components/button/Touchable';
import { keepsFocus } from '#/framework/components/input/ClearButton';
import { TextInput, type TextInputInstance } from '#/framework/components/input/TextInput';
import { voicePlayer } from '#/framework/jim/cell/voicePlayer';
import { AddPanel } from '#/framework/jim/chat/AddPanel';
import { EmojiPanel } from '#/framework/jim/chat/EmojiPanel';
import { useDraft, type Draft } from '#/framework/jim/chat/useDraft';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMMsgType, type ChatAddress } from '#/framework/jim/packets';
import { AudioRecordButton } from '#/framework/media/AudioRecordButton';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { useFocus } from '#/framework/runtime/layout/useFocus';
import { textLook, Words } from '#/framework/runtime/layout/Words';
import { BackButton } from '#/framework/runtime/overlays/useBackButton';
import { usePage } from '#/framework/runtime/page/holder';
import { keyboard } from '#/platform/keyboard';

type Panel = 'emoji' | 'add';

/** The least height of a keyboard. A bar that appears above the chat takes room as well, but less. */
const leastKeyboard = 100;

interface Room {
  /** The height of the chat without a keyboard, and that of the last keyboard. Panels are as high as the keyboard. */
  whole: number;
  keyboard: number;
}

interface ChatBarProps {
  chat: ChatAddress;
  /** Whether the member may write here. The bar is hidden until that is certain. */
  canWrite: boolean;
  /** The messages, which stand above the bar. */
  children: ReactNode;
}

/** Where the member writes, speaks and adds pictures. Its panels take the place of the keyboard. */
export function ChatBar({ chat, canWrite, children }: ChatBarProps) {
  const draft = useDraft(chat.chatId);
  const field = useRef<TextInputInstance>(null);
  const [isSpeaking, setSpeaking] = useState(false);
  const [opened, setPanel] = useState<Panel>();
  const panel = canWrite ? opened : undefined;
  const [room, setRoom] = useState<Room>({ whole: 0, keyboard: 290 });
  const isSeen = useFocus(usePage().props.navigation);

  const send = async () => {
    if (!draft.text) return;
    const putBack = draft.take();
    if (!(await JIMService.sendMessage({ msgType: JIMMsgType.TEXT, content: draft.text }, chat))) putBack();
  };

  const takeUp = () => field.current?.focus();
  const toggleVoice = () => {
    setPanel(undefined);
    setSpeaking(!isSpeaking);
    if (isSpeaking) setTimeout(takeUp);
  };
  const toggle = (next: Panel) => {
    setSpeaking(false);
    if (panel !== next) {
      setPanel(next);
      if (keyboard.isOnScreen) void keyboard.dismiss();
    } else if (field.current?.isFocused()) setPanel(undefined);
    else takeUp();
  };

  /** Measures the keyboard. An open panel stays until the keyboard has covered it, and closes then. */
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A talk that lies under another screen has no height.
    if (!layout.height) return;
    const taken = room.whole - layout.height;
    if (!keyboard.isOnScreen || taken < leastKeyboard) return setRoom({ ...room, whole: layout.height });
    setRoom({ ...room, keyboard: taken });
    if (field.current?.isFocused()) setPanel(undefined);
  };

  return (
    <View onLayout={measure} style={styles.fill}>
      <View style={panel ? { height: room.whole - room.keyboard } : styles.fill}>
        <View
          onTouchMove={() => {
            setPanel(undefined);
            void keyboard.dismiss();
          }}
          style={styles.fill}
        >
          {children}
        </View>
        <View style={[styles.bar, !canWrite && { display: 'none' }]}>
          <BarIcon name={isSpeaking ? 'keypad-outline' : 'mic-outline'} title={isSpeaking ? '键盘' : '语音'} onPress={toggleVoice} />
          {isSpeaking ? (
            <AudioRecordButton
              uploadDir={JIMFileHelper.getChatFolder(chat.chatId)}
              willStartAudioRecord={() => voicePlayer.stop()}
              didFinishRecord={(clip) =>
                JIMService.sendMessage({ msgType: JIMMsgType.VOICE, content: clip.showName, extras: { ...clip } }, chat)
              }
              style={styles.middle}
            />
          ) : (
            <TextField ref={field} draft={draft} send={send} onFocus={() => !keyboard.isOnScreen && setPanel(undefined)} />
          )}
          <BarIcon
            name={panel === 'emoji' ? 'keypad-outline' : 'happy-outline'}
            title={panel === 'emoji' ? '键盘' : '表情'}
            onPress={() => toggle('emoji')}
          />
          {/* Sending and adding share one button, which ignores the second of two quick taps: it would open the panel. */}
          <Touchable
            {...keepsFocus}
            accessibilityLabel={draft.text ? '发送' : '更多'}
            onPress={draft.text ? send : () => toggle('add')}
            style={styles.icon}
          >
            {draft.text ? (
              <View style={[styles.send, JIMConfig.mainGround]}>
                <Words color="white">发送</Words>
              </View>
            ) : (
              <Icon5 type="ii" name="add-circle-outline" size={30} color="#333" />
            )}
          </Touchable>
        </View>
      </View>
      {panel && (
        <View style={styles.panel}>
          {isSeen && <BackButton onPress={() => setPanel(undefined)} />}
          <View style={{ height: room.keyboard }}>
            {panel === 'emoji' ? (
              <EmojiPanel canSend={!!draft.text} add={draft.insert} remove={draft.remove} send={send} />
            ) : (
              <AddPanel chat={chat} />
            )}
          </View>
        </View>
      )}
    </View>
  );
}

interface TextFieldProps {
  ref: Ref<TextInputInstance>;
  draft: Draft;
  send: () => void;
  onFocus: () => void;
}

/** The field for texts. Enter sends on a real keyboard, and begins a new line on one that is on the screen. */
const TextField = ({ draft, send, ...field }: TextFieldProps) => (
  <TextInput
    {...field}
    aria-label="输入消息"
    multiline
    autoCorrect={false}
    autoCapitalize="none"
    inputLimit={5000}
    value={draft.text}
    selection={draft.caret}
    onChangeText={draft.write}
    onSelectionChange={({ nativeEvent }) => draft.select(nativeEvent.selection)}
    onKeyPress={(event) => {
      const { key, shiftKey, isComposing } = event.nativeEvent as unknown as KeyboardEvent;
      if (keyboard.isOnScreen || key !== 'Enter' || shiftKey || isComposing) return;
      event.preventDefault();
      send();
    }}
    style={[styles.middle, styles.field, textLook({ size: 'medium' })]}
  />
);

const BarIcon = ({ name, title, onPress }: { name: string; title: string; onPress: () => void }) => (
  <PressArea {...keepsFocus} accessibilityLabel={title} onPress={onPress} style={styles.icon}>
    <Icon5 type="ii" name={name} size={28} color="#333" />
  </PressArea>
);

/** Makes the field as high as its text in a browser. On a phone it always is. */
const growing = { fieldSizing: 'content' } as TextStyle;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingVertical: 6,
    paddingHorizontal: 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: JIMConfig.separatorColor,
    backgroundColor: JIMConfig.chatBarBackColor,
  },
  icon: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1, minHeight: 40, marginVertical: 2 },
  field: { ...growing, maxHeight: 140, paddingVertical: 8, paddingHorizontal: 12, borderRadius: 10, backgroundColor: 'white' },
  send: { paddingVertical: 7, paddingHorizontal: 14, marginHorizontal: 4, borderRadius: 17 },
  panel: { flex: 1, overflow: 'hidden', backgroundColor: JIMConfig.chatBarBackColor },
});
