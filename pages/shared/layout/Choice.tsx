import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PressArea, TickMark } from '#/framework/components';

interface ChoiceProps {
  isChosen: boolean;
  onPress: () => void;
  /** What stands before the tick. */
  children: ReactNode;
}

/** One of several rows, of which one is chosen. */
export const Choice = ({ isChosen, onPress, children }: ChoiceProps) => (
  <PressArea accessibilityRole="radio" aria-checked={isChosen} onPress={onPress} style={styles.choice}>
    {children}
    <TickMark isTicked={isChosen} />
  </PressArea>
);

const styles = StyleSheet.create({
  choice: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingVertical: 10, paddingHorizontal: 16 },
});
