import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentColor, inkColor } from '#/app/colors';
import { Words } from '#/framework/runtime/layout/Words';
import { Price } from '#/pages/shared/goods/Price';

/** What it is at the left, how much at the right. */
export const Entry = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.entry}>
    <Words quiet style={styles.label}>
      {label}
    </Words>
    {children}
  </View>
);

interface AmountProps {
  /** A number has two decimals, a text is shown as it is. */
  money?: number | string | null;
  /** It is taken from the others. */
  off?: boolean;
}

/** What stands at the right of most entries. */
export const Amount = ({ money, off }: AmountProps) => (
  <Price money={money} size={16} before={off ? '-' : undefined} color={off ? accentColor : inkColor} style={styles.amount} />
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 36 },
  label: { flexShrink: 0, maxWidth: '60%' },
  amount: { flexShrink: 0 },
});
