/*
 * Wraps the plain text input with an icon, a clear button, an eye for secret text and a check of
 * the form when editing ends. Typed text goes through `change` into the state and then to
 * `onChangeText`; `getValue` picks between that state and a value passed by the page. When editing
 * ends, `endEditing` either accepts the text and reports it, or warns and puts back the last
 * accepted one.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { ClearButton, keepsFocus } from '#/framework/components/ClearButton';
import { KeyboardHelper } from '#/framework/components/KeyboardHelper';
import { PressArea } from '#/framework/components/PressArea';
import { TextInput, type TextInputInstance, type TextInputProps } from '#/framework/components/TextInput';
import { validators, type Validator } from '#/framework/components/validators';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { alert2 } from '#/framework/runtime/Alert5';
import { Control } from '#/framework/runtime/Control';
import { Icon5, type IconOptions } from '#/framework/runtime/Icon5';

interface MbTextInputProps extends Omit<TextInputProps, 'id' | 'ref' | 'style' | 'value' | 'onEndEditing' | 'onFocus'> {
  value?: string | number | null;
  /** Before the text. */
  icon?: Partial<IconOptions>;
  /** What the text must look like when editing ends. */
  inputType?: Validator;
  /** Offers to empty the box while there is text. */
  showClear?: boolean;
  rowsNum?: number;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** With a text that has the form of `inputType`. */
  onEndEditing?: (text: string) => void;
  onConfirm?: (text: string) => void;
  onFocus?: () => void;
}

/**
 * Null and undefined become an empty text, while the number 0 stays '0'.
 */
const toText = (value: MbTextInputProps['value']) => String(value ?? '');

/** A text box. With `secureTextEntry` an eye shows and hides what is typed. */
export class MbTextInput extends Control<MbTextInputProps, { value: string; isHidden: boolean }> {
  state = { value: toText(this.props.value), isHidden: !!this.props.secureTextEntry };

  textInput: TextInputInstance | null = null;
  /**
   * The text to return to after a failed check: the initial one, the last from `setValue`, or the
   * last that passed in `endEditing`.
   */
  private accepted = this.state.value;

  /**
   * Takes the value as accepted without testing it against `inputType`, and fires no
   * `onChangeText`.
   */
  setValue(value: MbTextInputProps['value']) {
    this.accepted = toText(value);
    this.setState({ value: this.accepted });
  }

  /** A page that passes a value decides what the box shows. */
  getValue() {
    // Only undefined leaves the box to its own state. A null counts as passed and shows an empty
    // box, and while a value is passed `setValue` and `clean` do not alter what is shown.
    return this.props.value === undefined ? this.state.value : toText(this.props.value);
  }

  /**
   * Empties the state silently, whereas the clear button goes through `change` and so tells the
   * page.
   */
  clean() {
    this.setState({ value: '' });
  }

  focus() {
    this.textInput?.focus();
  }

  /**
   * Fires only once the state is set, so a handler that calls `getValue` on a box without a passed
   * value reads the new text.
   */
  private change = (value: string) => this.setState({ value }, () => void this.fire('onChangeText', value));

  /**
   * A text that fails the check is never reported through `onEndEditing`. If '12' was accepted and
   * '12x' fails, confirming the alert brings back '12' and the focus.
   */
  private endEditing = async (text: string) => {
    const { inputType } = this.props;
    if (!inputType || validators[inputType].test(text)) {
      this.accepted = text;
      this.fire('onEndEditing', text);
      return;
    }
    await KeyboardHelper.dismissKeyboard();
    const restore = () => {
      // Goes through `change` because the page has already heard of the rejected text and must
      // hear that it was replaced.
      this.change(this.accepted);
      this.focus();
    };
    alert2(t('common_hint'), t('MbTextInput_hintInputError'), [{ text: t('common_confirm'), onPress: restore }]);
  };

  render() {
    const { icon, showClear = true, rowsNum = 1, secureTextEntry, editable = true, style, inputStyle } = this.props;
    // Takes out what the inner input shall not receive. The rest still holds handlers such as
    // `onEndEditing`, so it must be spread before the box's own props, which replace them; props
    // set ahead of the spread are mere defaults.
    const { id, value, inputType, onConfirm, ...input } = this.props;
    // Zero rows also make a tall box, but without a fixed number of lines.
    const isTall = rowsNum !== 1;
    const text = this.getValue();
    return (
      <View style={[styles.box, style]}>
        {icon && <Icon5 size={20} color="#999" {...icon} />}
        <TextInput
          allowFontScaling={false}
          autoCapitalize="none"
          placeholder={t('MbTextInput_defaultPlaceholder')}
          placeholderTextColor={DefaultTheme.placeholderTextColor}
          multiline={isTall}
          numberOfLines={rowsNum || undefined}
          {...input}
          ref={(instance) => void (this.textInput = instance)}
          editable={editable}
          value={text}
          secureTextEntry={secureTextEntry && this.state.isHidden}
          onChangeText={this.change}
          onFocus={() => void this.fire('onFocus')}
          onEndEditing={({ nativeEvent }) => void this.endEditing(nativeEvent.text ?? this.getValue())}
          onSubmitEditing={() => void this.fire('onConfirm', this.getValue())}
          style={[styles.input, isTall && styles.tall, inputStyle]}
        />
        {showClear && editable && !!text && <ClearButton onPress={() => this.change('')} />}
        {secureTextEntry && (
          <PressArea
            {...keepsFocus}
            accessibilityLabel={t('common_show')}
            onPress={() => this.setState(({ isHidden }) => ({ isHidden: !isHidden }))}
            style={styles.eye}
          >
            <Icon5 type="ii" name={this.state.isHidden ? 'eye-off-outline' : 'eye-outline'} size={20} color="#999" />
          </PressArea>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 12, gap: 8 },
  // Browsers enlarge the page around smaller texts while they are typed.
  input: { flex: 1, minHeight: 40, padding: 0, color: '#222', fontSize: 16 },
  tall: { minHeight: 80, paddingVertical: 10, textAlignVertical: 'top' },
  eye: { width: 32, minHeight: 40, alignItems: 'center', justifyContent: 'center' },
});
