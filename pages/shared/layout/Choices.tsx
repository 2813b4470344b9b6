import { StyleSheet } from 'react-native';
import { MbListView, PressArea, TickMark, Words } from '#/framework/components';

interface ChoicesProps {
  /** Its rows are the choices, each with its text in that field. */
  dataset: string;
  field: string;
  chosen?: string | null;
  onChoose: (choice: string) => void;
}

/** Texts one below the other, such as reasons, of which one is chosen. */
export const Choices = ({ dataset, field, chosen, onChoose }: ChoicesProps) => (
  <MbListView
    dataset={dataset}
    showSeparatorLine
    hiddenFootText
    item={({ [field]: choice }) => (
      <PressArea
        accessibilityRole="radio"
        aria-checked={choice === chosen}
        onPress={() => onChoose(choice)}
        style={styles.choice}
      >
        <Words style={styles.text}>{choice}</Words>
        <TickMark isTicked={choice === chosen} />
      </PressArea>
    )}
    style={styles.choices}
  />
);

const styles = StyleSheet.create({
  choices: { flexGrow: 0, marginHorizontal: 12, borderRadius: 12, backgroundColor: 'white' },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingHorizontal: 16 },
  text: { flex: 1 },
});
