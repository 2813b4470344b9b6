import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Words } from '#/framework/runtime/layout/Words';

interface CardProps {
  title?: string;
  /** What is in it stands in lines that have room of their own. */
  dense?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** One matter of a page, on white. */
export const Card = ({ title, dense, style, children }: CardProps) => (
  <View style={[styles.card, dense && styles.dense, style]}>
    {title && (
      <Words size="medium" strong style={styles.title}>
        {title}
      </Words>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 12, backgroundColor: 'white' },
  dense: { paddingHorizontal: 12, paddingVertical: 8 },
  title: { marginBottom: 4 },
});
