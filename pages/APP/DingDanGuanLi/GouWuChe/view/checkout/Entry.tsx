import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

/** What it is at the left, how much at the right. */
export const Entry = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.entry}>
    <Text style={styles.label}>{label}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 36 },
  label: { color: '#666', fontSize: 14 },
});
