import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbText } from '#/framework/components';

/** Controls that belong together, under a title. */
export const Card = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.card}>
    <MbText style={styles.title}>{title}</MbText>
    {children}
  </View>
);

/** Side by side, in as many lines as it takes. */
export const Line = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 12, marginTop: 12, padding: 16, borderRadius: 12, backgroundColor: 'white' },
  title: { color: '#222', fontSize: 16, fontWeight: '600' },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
});
