import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

/** A white card of the checkout, with a title or without. */
export const Card = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.card}>
    {title && <Text style={styles.title}>{title}</Text>}
    {children}
  </View>
);

/** What it is at the left, how much at the right. */
export const Entry = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.entry}>
    <Text style={styles.label}>{label}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 12, backgroundColor: 'white' },
  title: { marginBottom: 4, color: '#222', fontSize: 16, fontWeight: '600' },
  entry: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, minHeight: 36 },
  label: { color: '#666', fontSize: 14 },
});
