import { Pressable, ScrollView, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { showSheet } from '#/framework/components/picker/sheet';
import { t } from '#/framework/core/i18n';
import { Colors } from '#/framework/runtime/navigation/cm';
import type { Overlay } from '#/framework/runtime/overlays/overlays';

interface SheetButton {
  text: string;
  onPress?: () => void;
  titleStyle?: StyleProp<TextStyle>;
}

let newest: Overlay | undefined;

/** Choices that slide up from the bottom of the screen. */
export const ActionSheet = {
  alert(title?: string | null, message?: string | null, buttons: SheetButton[] = []) {
    newest = showSheet((close) => (
      <>
        {(!!title || !!message) && (
          // A tap on the words is none beside the sheet.
          <Pressable accessible={false} focusable={false} style={styles.head}>
            {!!title && <Words style={styles.title}>{title}</Words>}
            {!!message && <Words style={styles.message}>{message}</Words>}
          </Pressable>
        )}
        <ScrollView bounces={false} style={styles.choices}>
          {buttons.map((button, index) => (
            <Choice key={index} {...button} isFirst={!index} onPress={() => close(button.onPress)} />
          ))}
        </ScrollView>
        <View style={styles.gap} />
        <Choice text={t('common_cancel')} isFirst onPress={() => close()} />
      </>
    ));
  },

  /** Takes the sheet away, without any choice. */
  hide() {
    newest?.remove();
  },
};

const Words = ({ style, children }: { style: TextStyle; children: string }) => (
  <Text numberOfLines={2} style={[styles.words, style]}>
    {children}
  </Text>
);

const Choice = ({ text, titleStyle, isFirst, onPress }: SheetButton & { isFirst: boolean }) => (
  <PressArea onPress={onPress} style={[styles.choice, !isFirst && styles.line]}>
    <Text numberOfLines={1} style={[styles.label, titleStyle]}>
      {text}
    </Text>
  </PressArea>
);

const styles = StyleSheet.create({
  head: { gap: 4, paddingHorizontal: 24, paddingVertical: 14, marginBottom: StyleSheet.hairlineWidth, backgroundColor: 'white', cursor: 'auto' },
  words: { textAlign: 'center' },
  title: { fontSize: 18, color: '#858585' },
  message: { fontSize: 16, color: '#222' },
  choices: { flexGrow: 0, flexShrink: 1 },
  choice: { height: 54, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24, backgroundColor: 'white' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.lineColor },
  label: { fontSize: 18, color: '#333' },
  gap: { height: 8 },
});
