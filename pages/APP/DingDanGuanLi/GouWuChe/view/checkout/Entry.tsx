import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { Words } from '#/framework/runtime/layout/Words';
import { Price } from '#/pages/shared/Price';

/** What it is at the left, how much at the right. */
export const Entry = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.entry}>
    <Words quiet style={styles.label}>
      {label}
    </Words>
    {children}
  </View>
);

/** What stands at the right of most entries. With `off` it is taken from the others. */
export const Amount = ({ money, off }: { money?: number | null; off?: boolean }) => (
  <Price money={money} size={16} before={off ? '-' : undefined} color={off ? accentColor : '#222'} />
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 36 },
  label: { flexShrink: 0, maxWidth: '60%' },
});
