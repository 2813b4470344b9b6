/*
 * Shows the emoji in scrolling lines of seven, with keys to delete and to send floating over the
 * lower right corner. The lines are cut once, when the module loads, and do not change afterwards.
 * The panel holds no text: each tap goes to the caller through `add`, `remove` or `send`, and the
 * caller's `canSend` comes back to enable the keys.
 */
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { keepsFocus } from '#/framework/components/input/ClearButton';
import { Lines, type Line } from '#/framework/components/list/Lines';
import { Scroll } from '#/framework/components/list/Scroll';
import { emoji } from '#/framework/jim/chat/emoji';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

const columns = 7;

/**
 * With 15 signs there would be `ceil(15 / 7)`, so 3 lines, the last with a single sign. A line's
 * signs are wrapped as its only row, which `draw` unpacks again.
 */
const lines: Line[] = Array.from({ length: Math.ceil(emoji.length / columns) }, (_, line) => ({
  rows: [emoji.slice(line * columns, (line + 1) * columns)],
  index: line,
}));

interface EmojiPanelProps {
  /**
   * Governs the delete key as well as the send key, so both rest while there is nothing to send.
   */
  canSend: boolean;
  add: (sign: string) => void;
  remove: () => void;
  send: () => void;
}

export const EmojiPanel = ({ canSend, add, remove, send }: EmojiPanelProps) => (
  <View style={styles.panel}>
    <Scroll contentContainerStyle={styles.content}>
      <Lines
        lines={lines}
        keyOf={({ index }) => String(index)}
        draw={({ rows: [signs] }) => (
          <View style={styles.line}>
            {signs.map((sign: string) => (
              <PressArea key={sign} {...keepsFocus} accessibilityLabel={sign} onPress={() => add(sign)} style={styles.sign}>
                <Words size={26}>{sign}</Words>
              </PressArea>
            ))}
          </View>
        )}
      />
    </Scroll>
    <View style={styles.keys}>
      <PressArea {...keepsFocus} accessibilityLabel="删除" disabled={!canSend} onPress={remove} style={styles.key}>
        <Icon5 type="ii" name="backspace-outline" size={24} color={canSend ? '#222' : '#bbb'} />
      </PressArea>
      <PressArea
        {...keepsFocus}
        accessibilityLabel="发送表情"
        disabled={!canSend}
        onPress={send}
        style={[styles.key, canSend && JIMConfig.mainGround]}
      >
        <Words color={canSend ? 'white' : '#bbb'}>发送</Words>
      </PressArea>
    </View>
  </View>
);

/**
 * The content's lower padding of 64 exceeds the 60 that the floating keys take, 44 and twice 8, so
 * the last line can be scrolled clear of them. A sign's width is a share of the line, which keeps
 * a short last line in its columns.
 */
const styles = StyleSheet.create({
  panel: { flex: 1 },
  content: { paddingHorizontal: 8, paddingBottom: 64 },
  line: { flexDirection: 'row' },
  sign: { width: `${100 / columns}%`, height: 46, alignItems: 'center', justifyContent: 'center' },
  keys: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    gap: 8,
    padding: 8,
    borderTopLeftRadius: 12,
    backgroundColor: JIMConfig.chatBarBackColor,
  },
  key: { minWidth: 56, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 8, backgroundColor: 'white' },
});
