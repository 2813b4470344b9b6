/*
 * Draws a panel that asks a question and offers two answers, cancel and confirm. Both answers end
 * by calling the caller's close, and confirm runs restore before that. The panel keeps no state,
 * so whoever shows it decides what restoring does and takes the panel away.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { GestureBar } from '#/framework/runtime/layout/SafeArea';
import { Words } from '#/framework/runtime/layout/Words';

interface Props {
  restore: () => void;
  close: () => void;
}

/** Asks whether unsaved work of an earlier visit shall come back. */
export function TemporaryDataOffer({ restore, close }: Props) {
  // Cancel passes no act, so it merely closes: the saved rows are not removed here.
  const answer = (text: string, theme: string, act?: () => void) => (
    <Pressable
      accessibilityRole="button"
      style={styles.button}
      onPress={() => {
        // The restore comes first; if it throws, close is not reached and the panel stays.
        act?.();
        close();
      }}
    >
      <Words size="medium" color={DefaultTheme.getSysColor(theme)}>
        {text}
      </Words>
    </Pressable>
  );
  return (
    // The panel takes taps itself, so that only those beside it close the offer.
    <Pressable style={styles.panel}>
      <Words size="medium" style={styles.question}>
        {t('Page_hintResumeStaging')}
      </Words>
      <View style={styles.answers}>
        {answer(t('common_cancel'), 'danger')}
        {answer(t('common_confirm'), 'success', restore)}
      </View>
      <GestureBar />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: 24, backgroundColor: 'white', borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  question: { padding: 20, textAlign: 'center' },
  answers: { flexDirection: 'row', justifyContent: 'space-around' },
  button: { minHeight: 48, paddingHorizontal: 32, justifyContent: 'center' },
});
