import { Children, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { FormContext } from '#/framework/form/inForm';

interface MbFormProps {
  /** The data set whose current record the fields show and fill. In a list row they belong to the row. */
  dataset?: string;
  /** 'horizontal' puts the fields side by side. */
  direction?: 'vertical' | 'horizontal';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card of form fields, with a line between each and the next. */
export const MbForm = ({ dataset, direction, style, children }: MbFormProps) => (
  <View style={[styles.card, style]}>
    <View style={[styles.fields, direction === 'horizontal' && styles.row]}>
      <FormContext value={{ dataset }}>
        {direction === 'horizontal' ? Children.map(children, (field) => <View style={styles.beside}>{field}</View>) : children}
      </FormContext>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 12,
    marginTop: 12,
    paddingHorizontal: 16,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  // Each field draws the line above itself; the first one's lies outside the card.
  fields: { marginTop: -StyleSheet.hairlineWidth },
  row: { flexDirection: 'row', gap: 16 },
  beside: { flex: 1 },
});
