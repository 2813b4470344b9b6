import { StyleSheet } from 'react-native';
import { MbListView, Words } from '#/framework/components';
import { Choice } from '#/pages/shared/layout/Choice';

interface ChoicesProps {
  /** The data set whose rows are the choices. Their texts are in `field`. */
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
      <Choice isChosen={choice === chosen} onPress={() => onChoose(choice)}>
        <Words style={styles.text}>{choice}</Words>
      </Choice>
    )}
    style={styles.choices}
  />
);

const styles = StyleSheet.create({
  choices: { flexGrow: 0, marginHorizontal: 12, borderRadius: 12, backgroundColor: 'white' },
  text: { flex: 1 },
});
