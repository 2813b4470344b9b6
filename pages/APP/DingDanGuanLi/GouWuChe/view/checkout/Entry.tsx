import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentColor } from '#/app/colors';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Price } from '#/pages/shared/Price';
import { Words } from '#/pages/shared/Words';

/** What it is at the left, how much at the right. */
export const Entry = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.entry}>
    <Words color="#666" style={styles.label}>
      {label}
    </Words>
    {children}
  </View>
);

/** What stands at the right of most entries. With `off` it is taken from the others. */
export const Amount = ({ money, off }: { money?: number; off?: boolean }) => (
  <Price
    money={money}
    size={DefaultTheme.getSize('font-size-medium')}
    before={off ? '-' : undefined}
    color={off ? accentColor : '#222'}
  />
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 36 },
  label: { flexShrink: 0 },
});
