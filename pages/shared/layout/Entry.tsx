import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { inkColor } from '#/app/colors';
import { Words } from '#/framework/runtime/layout/Words';
import { Price } from '#/pages/shared/goods/Price';

/** A line of a card: its label at the left, what there is to say at the right. */
export const Entry = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.entry}>
    <Words quiet style={styles.label}>
      {label}
    </Words>
    {children}
  </View>
);

interface AmountProps {
  money?: number | null;
  /** The amount is taken off the sum, and bears a minus. */
  off?: boolean;
}

/** Money at the right of an `Entry`. */
export const Amount = ({ money, off }: AmountProps) => (
  <Price money={money} size={16} before={off ? '-' : undefined} color={off ? undefined : inkColor} style={styles.amount} />
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 36 },
  label: { flexShrink: 0, maxWidth: '60%' },
  amount: { flexShrink: 0 },
});
