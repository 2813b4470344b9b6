import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { lineColor, paleGround } from '#/app/colors';
import { SmallButton } from '#/app/MainButton';
import { MbTextInput } from '#/framework/components';

interface WritingBarProps {
  /** The text box's id: by it the page reads and empties the box. */
  id: string;
  send: () => unknown;
  /** A comment is being sent: the next one waits for it. */
  isBusy?: boolean;
  /** Beside the text, such as a way to add a picture. */
  aside?: ReactNode;
  /** What goes along with the text, over it. */
  children?: ReactNode;
}

/** Where members write a comment, at the end of the page. */
export const WritingBar = ({ id, send, isBusy, aside, children }: WritingBarProps) => (
  <View style={styles.bar}>
    {children}
    <View style={styles.line}>
      <MbTextInput id={id} placeholder="请输入" accessibilityLabel="评论" style={styles.input} />
      {aside}
      <View style={isBusy && styles.busy}>
        <SmallButton title="发送" isMain onPress={send} />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: lineColor,
    backgroundColor: 'white',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  busy: { opacity: 0.5, pointerEvents: 'none' },
  input: { flex: 1, borderRadius: 22, backgroundColor: paleGround },
});
