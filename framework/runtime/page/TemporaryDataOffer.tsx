import { Pressable, StyleSheet, Text, View } from 'react-native';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';

interface Props {
  restore: () => void;
  close: () => void;
}

/** Asks whether unsaved work of an earlier visit shall come back. */
export function TemporaryDataOffer({ restore, close }: Props) {
  const answer = (text: string, theme: string, act?: () => void) => (
    <Pressable
      accessibilityRole="button"
      style={styles.button}
      onPress={() => {
        act?.();
        close();
      }}
    >
      <Text style={[styles.answer, { color: DefaultTheme.getColor(theme) }]}>{text}</Text>
    </Pressable>
  );
  return (
    // The panel takes taps itself, so that only those beside it close the offer.
    <Pressable style={styles.panel}>
      <Text style={styles.question}>{t('Page_hintResumeStaging')}</Text>
      <View style={styles.answers}>
        {answer(t('common_cancel'), 'danger')}
        {answer(t('common_confirm'), 'success', restore)}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  panel: { height: 140, backgroundColor: 'white', borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  question: { height: 60, lineHeight: 60, textAlign: 'center', color: '#333', fontSize: 17 },
  answers: { flexDirection: 'row', justifyContent: 'space-around' },
  button: { height: 50, paddingHorizontal: 32, justifyContent: 'center' },
  answer: { fontSize: 16 },
});
