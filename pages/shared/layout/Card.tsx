import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Words } from '#/framework/runtime/layout/Words';

interface CardProps {
  title?: string;
  /** At the right end of the title's line. */
  aside?: ReactNode;
  /** Less room at the edges, for lines that bring room of their own. */
  dense?: boolean;
  /** In a list, where the card itself keeps its distance from the edge and from the others. */
  listed?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A white card with one matter of a page. */
export const Card = ({ title, aside, dense, listed, style, children }: CardProps) => (
  <View style={[styles.card, dense && styles.dense, listed && styles.listed, style]}>
    {title && (
      <View style={styles.head}>
        <Words size="medium" strong style={styles.title}>
          {title}
        </Words>
        {aside}
      </View>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 12, backgroundColor: 'white' },
  dense: { paddingHorizontal: 12, paddingVertical: 8 },
  listed: { marginHorizontal: 12, marginTop: 12 },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 4 },
  title: { flex: 1 },
});
