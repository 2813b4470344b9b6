/*
 * Shows a number between two buttons and settles what is typed or counted before the page hears of
 * it. Typed text lives only in the state until editing ends; then `acceptTyped` either turns it
 * into a number to report or gives a refusal, and the last accepted number returns. The buttons
 * first settle open typing and then let `countOn` work from the accepted number. A new `value`
 * from the page goes the same way into state and accepted number, but without a report.
 */
import { createRef } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { acceptTyped, countOn, type Count, type CountingRule } from '#/framework/components/input/counting';
import { TextInput, type TextInputInstance } from '#/framework/components/input/TextInput';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { hooks } from '#/framework/core/hooks';
import { t } from '#/framework/core/i18n';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Colors } from '#/framework/runtime/navigation/cm';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { Control } from '#/framework/runtime/page/Control';

type ButtonStyle = ViewStyle & { iconSize?: number; color?: string };

interface CounterProps extends CountingRule {
  value?: Count;
  editable?: boolean;
  /** Whether the number can be typed, too. */
  canInput?: boolean;
  styleType?: 'style1' | 'style2' | 'custom';
  customStyle?: { containerStyle?: StyleProp<ViewStyle>; buttonStyle?: ButtonStyle };
  /** The field's label, for messages. */
  title?: string;
  /** The style of the number. */
  style?: StyleProp<TextStyle>;
  /**
   * Called when typing ends and after a press on minus or plus, not for each typed character.
   */
  onChangeText?: (value: any) => void;
  /** Gets the reason why a number is not taken, and takes the place of the dialog that says so. */
  onRefused?: (reason: string) => void;
}

/**
 * Keyed by the refusal that `acceptTyped` gives. 'illegal' has no entry, because `endTyping` words
 * that one itself.
 */
const refusals = {
  less: ({ minValue }: CountingRule) => t('Counter_hintInputLessThan') + minValue,
  greater: ({ maxValue }: CountingRule) => t('Counter_hintInputGreaterThan') + maxValue,
};

/**
 * A form's number between minus and plus, which can be typed and keeps its bounds itself. Amounts of goods, where the
 * server has the last word, are a `Stepper`.
 */
export class Counter extends Control<CounterProps, { value: Count }> {
  state = { value: this.props.value ?? null };

  /**
   * The last number that was taken, kept beside the state because the state may hold half-typed
   * text, and because `setState` need not take effect at once while `count` needs the number
   * immediately.
   */
  private accepted = this.state.value;
  private input = createRef<TextInputInstance>();
  /**
   * True from focus until `endTyping`; it also keeps one entry from being settled twice.
   */
  private isEditing = false;

  /**
   * Compares with the previous prop, not with the state, so a page that renders again with the
   * same `value` does not undo what was counted or typed.
   */
  componentDidUpdate({ value }: CounterProps) {
    if (this.props.value !== value) this.setValue(this.props.value ?? null);
  }

  /** Shows another number, unless the member is typing one. */
  setValue(value: Count) {
    if (this.isEditing) return;
    this.accepted = value ?? null;
    this.setState({ value: this.accepted });
  }

  /**
   * Works only once `isEditing` is false, since `setValue` would otherwise ignore the number while
   * the page was still told of it.
   */
  private report(value: Count) {
    this.setValue(value);
    this.fire('onChangeText', value);
  }

  /**
   * Typing is settled first, so plus after a typed 7 counts on from 7 and not from the number
   * before it. The page then gets two reports, the typed number and the counted one. The blur
   * comes after the flag is cleared, so the `onEndEditing` that it causes finds nothing left to
   * do.
   */
  private count(direction: 1 | -1) {
    this.endTyping();
    this.input.current?.blur();
    const { value, bound } = countOn(this.accepted, direction, this.props);
    this.report(value);
    if (bound) this.refuse(t(bound === 'max' ? 'Counter_hintToMax' : 'Counter_hintToMin'));
  }

  private endTyping = () => {
    if (!this.isEditing) return;
    this.isEditing = false;
    const typed = acceptTyped(this.state.value, this.props);
    // Asks for the key, not for a truthy value, so that an accepted 0 is not taken for a refusal.
    if ('value' in typed) return this.report(typed.value);
    this.setValue(this.accepted);
    if (typed.refusal !== 'illegal') return this.refuse(refusals[typed.refusal](this.props));
    // Labels may end in a colon, plain or full-width, which would look odd inside the quotes:
    // 'Amount:' becomes "Amount".
    const title = this.props.title?.replace(/[:：]/g, '');
    const label = title ? `"${title}"` : '';
    // The label is added only to the message on the screen; `onRefused` gets the bare reason.
    this.refuse(t('Counter_hintIllegalInput'), (reason) => hooks.showMessage(label + reason, 'warn'));
  };

  private refuse(reason: string, tell = (text: string) => alert(t('common_hint'), text)) {
    if (this.handles('onRefused')) this.fire('onRefused', reason);
    else tell(reason);
  }

  render() {
    const { editable = true, canInput = true, dataType = 'int', styleType = 'style1', customStyle, style } = this.props;
    const value = String(this.state.value ?? '');
    // The input's width follows from this size: at 16, three digits give 20 + 0.65 * 16 * 3 =
    // 51.2, while one digit gives 30.4 and is held at the `minWidth` of 40.
    const fontSize = DefaultTheme.getSize('font-size-normal');
    const { containerStyle, buttonStyle } = styleType === 'custom' ? (customStyle ?? {}) : looks[styleType]();
    const button = (name: 'minus' | 'plus', direction: 1 | -1, border?: ViewStyle) => {
      // Icon size and colour are for the icon, and the rest styles the box around it. The spread
      // also turns a missing `buttonStyle` into an empty object.
      const { iconSize = 16, color, ...box } = { ...buttonStyle };
      const ink = (color ?? box.borderColor ?? DefaultTheme.themeColor) as string;
      return (
        <PressArea
          accessibilityLabel={direction > 0 ? '加' : '减'}
          onPress={() => this.count(direction)}
          style={[styles.button, styleType === 'style1' && border]}
        >
          <View style={[styles.face, box]}>
            <Icon5 type="antdesign" name={name} size={iconSize} color={ink} />
          </View>
        </PressArea>
      );
    };
    return (
      <View style={[styles.box, containerStyle]}>
        {editable && button('minus', -1, styles.lineRight)}
        {canInput ? (
          <TextInput
            ref={this.input}
            accessibilityLabel={this.props.title}
            value={value}
            editable={editable}
            keyboardType={dataType === 'int' ? 'number-pad' : 'numeric'}
            onChangeText={(text) => this.setState({ value: text })}
            onFocus={() => void (this.isEditing = true)}
            onEndEditing={this.endTyping}
            // A text input does not grow with its digits by itself.
            style={[styles.number, styles.input, { fontSize, width: 20 + 0.65 * fontSize * value.length }, style]}
          />
        ) : (
          <Text style={[styles.number, { fontSize }, style]}>{value}</Text>
        )}
        {editable && button('plus', 1, styles.lineLeft)}
      </View>
    );
  }
}

/**
 * Functions, because `styles` is declared further down and cannot be read yet when this object is
 * made; the theme colour is also read anew at each render.
 */
const looks = {
  style1: () => ({ containerStyle: styles.framed, buttonStyle: { color: '#666' } as ButtonStyle }),
  // Sets no `color`, so the icon takes on the border's colour.
  style2: () => ({
    containerStyle: undefined,
    buttonStyle: { ...styles.round, borderColor: DefaultTheme.themeColor } as ButtonStyle,
  }),
};

/**
 * The press area stays 44 by 44 even where the visible circle measures only 22.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minHeight: 44, overflow: 'hidden' },
  framed: { borderWidth: StyleSheet.hairlineWidth, borderColor: Colors.lineColor, borderRadius: 6 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  face: { alignItems: 'center', justifyContent: 'center' },
  lineRight: { borderRightWidth: StyleSheet.hairlineWidth, borderColor: Colors.lineColor },
  lineLeft: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: Colors.lineColor },
  round: { width: 22, height: 22, borderRadius: 11, borderWidth: 1 },
  number: { minWidth: 30, color: '#222', textAlign: 'center' },
  input: { minWidth: 40, maxWidth: 100, minHeight: 32, padding: 0 },
});
