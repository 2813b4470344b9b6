import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable, Words } from '#/framework/components';

interface FigureProps {
  label: string;
  push?: string;
  onPress?: () => void;
  children: ReactNode;
}

/** How much somebody has of something, such as points, with its name below. */
export function Figure({ label, children, ...press }: FigureProps) {
  const content = (
    <>
      <View style={styles.value}>{children}</View>
      <Words size="small" quiet>
        {label}
      </Words>
    </>
  );
  if (!press.push && !press.onPress) return <View style={styles.figure}>{content}</View>;
  return (
    <Touchable {...press} style={styles.figure}>
      {content}
    </Touchable>
  );
}

/** Figures side by side. A long one takes room from the others. */
export const FigureRow = ({ children }: { children: ReactNode }) => <View style={styles.figures}>{children}</View>;

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -8, marginBottom: -8 },
  figure: { flexGrow: 1, alignItems: 'center', gap: 4, minHeight: 56, padding: 6 },
  value: { minHeight: 28, justifyContent: 'center' },
});
