import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { showSheet } from '#/framework/components/picker/sheet';
import { t } from '#/framework/core/i18n';
import { Words, type TextShape } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';
import { attend } from '#/framework/runtime/overlays/Alert5';
import type { Overlay } from '#/framework/runtime/overlays/overlays';

interface SheetButton {
  text: string;
  onPress?: () => unknown;
  titleStyle?: TextShape;
}

/** The sheets in the order in which they came, also those that have gone by themselves. */
const sheets: Overlay[] = [];

/** Choices that slide up from the bottom of the screen. */
export const ActionSheet = {
  alert(title?: string | null, message?: string | null, buttons: SheetButton[] = []) {
    const sheet = showSheet((close) => (
      <>
        {(!!title || !!message) && (
          // A tap on the words must not count as one beside the sheet.
          <Pressable accessible={false} focusable={false} style={styles.head}>
            {!!title && (
              <Words size="medium" quiet style={styles.words}>
                {title}
              </Words>
            )}
            {!!message && (
              <Words size="medium" style={styles.words}>
                {message}
              </Words>
            )}
          </Pressable>
        )}
        <ScrollView bounces={false} style={styles.choices}>
          {buttons.map((button, index) => (
            <Choice key={index} {...button} isFirst={!index} onPress={() => close(() => attend(() => button.onPress?.()))} />
          ))}
        </ScrollView>
        <View style={styles.gap} />
        <Choice text={t('common_cancel')} isFirst onPress={() => close()} />
      </>
    ));
    sheets.push(sheet);
  },

  /** Closes the newest sheet without a choice, and the next call the one before it. */
  hide() {
    sheets.pop()?.remove();
  },
};

const Choice = ({ text, titleStyle, isFirst, onPress }: SheetButton & { isFirst: boolean }) => (
  <PressArea onPress={onPress} style={[styles.choice, !isFirst && styles.line]}>
    <Words size="medium" style={[styles.words, titleStyle]}>
      {text}
    </Words>
  </PressArea>
);

const styles = StyleSheet.create({
  head: { gap: 4, paddingHorizontal: 24, paddingVertical: 14, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: Colors.lineColor, cursor: 'auto' },
  words: { textAlign: 'center' },
  choices: { flexGrow: 0, flexShrink: 1 },
  choice: { minHeight: 54, paddingVertical: 8, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.lineColor },
  gap: { height: 8, backgroundColor: Colors.backgroundColor },
});
