import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { accentColor } from '#/app/colors';
import { PressArea } from '#/framework/components/button/PressArea';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

interface StepperProps {
  amount: number;
  onChange: (amount: number) => void;
  /** The least amount. When it is reached, the minus is pale and cannot be pressed. */
  least?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * An amount of goods between minus and plus. Its owner decides what a press does; a form's number that keeps its own
 * bounds, and can be typed, is a `Counter`.
 */
export function Stepper({ amount, onChange, least = 0, style }: StepperProps) {
  const key = (name: 'remove' | 'add', label: string, next: number) => (
    <PressArea
      accessibilityLabel={label}
      disabled={next < least}
      onPress={() => onChange(next)}
      style={[styles.key, next < least && styles.disabled]}
    >
      <Icon5 type="ii" name={name} size={22} color={accentColor} />
    </PressArea>
  );
  return (
    <View style={[styles.stepper, style]}>
      {key('remove', '减', amount - 1)}
      <Words style={styles.amount}>{amount}</Words>
      {key('add', '加', amount + 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center' },
  key: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.35 },
  amount: { minWidth: 20, textAlign: 'center', fontVariant: ['tabular-nums'] },
});
