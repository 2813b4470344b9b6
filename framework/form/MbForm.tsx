import { Children, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { FormContext } from '#/framework/form/inForm';
import { Failure } from '#/framework/runtime/layout/Failure';
import { lazyScreen } from '#/framework/runtime/page/lazyScreen';

interface MbFormProps {
  /** The data set whose current record the fields show and fill. In a list row they belong to the row. */
  dataset?: string;
  /** 'horizontal' puts the fields side by side. */
  direction?: 'vertical' | 'horizontal';
  /** Below the fields a bar saves the record and takes the steps of its workflow: `MbFlowBar_<end of the data set's id>`. */
  showSaveBtn?: boolean;
  /** The fields scroll in the room that the page has. */
  shouldScroll?: boolean;
  /** The form stands in a list row, and has neither a bar nor scrolling of its own. */
  inListView?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Most forms have no bar, so its code comes with the first one. If it does not come, what has been typed stays. */
const MbFlowBar = lazyScreen(
  async () => (await import('#/framework/flow/MbFlowBar')).MbFlowBar,
  ({ failure, retry }) => <View style={styles.bar}>{failure && <Failure small retry={retry} />}</View>,
);

/** A card of form fields, with a line between each and the next. */
export function MbForm({ dataset, direction, showSaveBtn, shouldScroll, inListView, style, children }: MbFormProps) {
  const card = (
    <View style={[styles.card, style]}>
      <View style={[styles.fields, direction === 'horizontal' && styles.row]}>
        <FormContext value={{ dataset }}>
          {direction === 'horizontal' ? Children.map(children, (field) => <View style={styles.beside}>{field}</View>) : children}
        </FormContext>
      </View>
    </View>
  );
  if (inListView) return card;
  return (
    <>
      {shouldScroll ? <MbScrollView>{card}</MbScrollView> : card}
      {showSaveBtn && <MbFlowBar id={dataset?.replace(/^.*_/, 'MbFlowBar_')} dataset={dataset} />}
    </>
  );
}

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
  bar: { minHeight: 56 },
});
