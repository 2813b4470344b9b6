/*
 * Stacks entries as rows of one white card, with a hairline above each row but the first.
 * `Children.toArray` drops null and false, so an entry left out by a condition leaves neither an
 * empty row nor a stray line. A fragment counts as one row, with no lines inside it.
 */
import { Children, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { faintColor, lineColor } from '#/app/colors';
import { Icon5, Touchable, Words } from '#/framework/components';

/** A card of ways on, one below the other. */
export const Menu = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.card, style]}>
    {Children.toArray(children).map((entry, index) => (
      <View key={index} style={index > 0 && styles.line}>
        {entry}
      </View>
    ))}
  </View>
);

interface MenuEntryProps extends Omit<ComponentProps<typeof Touchable>, 'style' | 'children'> {
  title: string;
  /** How things stand there. */
  note?: string;
}

/**
 * Props other than `title` and `note` go on to `Touchable`, which handles the tap.
 */
export const MenuEntry = ({ title, note, ...press }: MenuEntryProps) => (
  <Touchable {...press} style={styles.entry}>
    <Words size="medium" style={styles.title}>
      {title}
    </Words>
    {note && <Words quiet>{note}</Words>}
    <Icon5 systemIcon="arrowRight" size={15} color={faintColor} />
  </Touchable>
);

/**
 * `title` takes the free width and so keeps the note and the arrow at the right end.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, borderRadius: 12, backgroundColor: 'white' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: lineColor },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52 },
  title: { flex: 1 },
});
