/*
 * Draws a keypad of ten digits and a delete key. It keeps no entry of its own: each press is fired
 * to the caller as `onPress` with the digit or as `onDelete`, and the caller builds the text.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/PressArea';
import { t } from '#/framework/core/i18n';
import { Control } from '#/framework/runtime/Control';
import { Icon5 } from '#/framework/runtime/Icon5';
import { randomBytes } from '#/platform/random';

interface MbKeyboardProps {
  /** Nobody learns the digits from where the fingers go. */
  randomNumber?: boolean;
  /** With the digit. */
  onPress?: (digit: string) => void;
  onDelete?: () => void;
  style?: StyleProp<ViewStyle>;
}

const inOrder = [...'1234567890'];

/**
 * Draws four random bytes for each digit, read as one 32-bit sort key. The digit itself picks its
 * key, so '7' sorts by `places[7]`. The copy matters: `sort` works in place and would otherwise
 * reorder `inOrder` for every keypad.
 */
function shuffled() {
  const places = new Uint32Array(new Uint8Array(randomBytes(4 * inOrder.length)).buffer);
  return [...inOrder].sort((one, other) => places[Number(one)] - places[Number(other)]);
}

/** Digits for entries that the phone's own keyboard shall not see. */
export class MbKeyboard extends Control<MbKeyboardProps> {
  /**
   * Chosen once for each instance, so the keys do not move between renders. A later change of
   * `randomNumber` has no effect on a mounted keypad.
   */
  private digits = this.props.randomNumber ? shuffled() : inOrder;

  render() {
    const { digits } = this;
    return (
      <View style={[styles.keys, this.props.style]}>
        {digits.slice(0, 9).map((digit) => this.key(digit))}
        <View style={styles.key} />
        {this.key(digits[9])}
        <PressArea accessibilityLabel={t('common_delete')} onPress={() => this.fire('onDelete')} style={styles.key}>
          <Icon5 type="ii" name="backspace-outline" size={24} color="#222" />
        </PressArea>
      </View>
    );
  }

  private key(digit: string) {
    return (
      <PressArea
        key={digit}
        activeOpacity={0.5}
        onPress={() => this.fire('onPress', digit)}
        style={[styles.key, styles.digit]}
      >
        <Text allowFontScaling={false} style={styles.text}>
          {digit}
        </Text>
      </PressArea>
    );
  }
}

const styles = StyleSheet.create({
  keys: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, padding: 6, backgroundColor: '#e9e9ee' },
  key: { flexGrow: 1, flexBasis: '30%', height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 6 },
  digit: { backgroundColor: 'white' },
  text: { color: '#222', fontSize: 24 },
});
