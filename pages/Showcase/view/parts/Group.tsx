import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/pages/shared/layout/Card';

/** Controls that belong together, under a title. */
export const Group = (group: { title: string; children: ReactNode }) => <Card {...group} style={styles.group} />;

/** Controls side by side, in as many lines as they need. */
export const Line = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

const styles = StyleSheet.create({
  group: { gap: 12, marginHorizontal: 12, marginTop: 12 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
});
