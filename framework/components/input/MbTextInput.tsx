import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { ClearButton, keepsFocus } from '#/framework/components/input/ClearButton';
import { TextInput, type TextInputInstance, type TextInputProps } from '#/framework/components/input/TextInput';
import { validators, type Validator } from '#/framework/components/input/validators';
import { MbDataComponent } from '#/framework/components/MbDataComponent';
import { rowOf } from '#/framework/components/row';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

interface MbTextInputProps extends Omit<TextInputProps, 'id' | 'ref' | 'style' | 'value' | 'onEndEditing' | 'onFocus'> {
  value?: string | number | null;
  /** The icon before the text. */
  icon?: Partial<IconOptions>;
  /** The form that the text must have when editing ends: one of the usual ones by its name, or a check of the page's own. */
  inputType?: Validator;
  regx?: RegExp;
  showWordCount?: boolean;
  /** Whether there is a button that empties the box. */
  showClear?: boolean;
  /** Whether an eye shows and hides the text. A box whose text starts hidden always has one. */
  isShowPassword?: boolean;
  rowsNum?: number;
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** Gets the text when editing ends, if it has the right form. */
  onEndEditing?: (text: string) => void;
  /** Runs when the text has a wrong form, and takes the place of the note beside the box. */
  checkFailed?: () => void;
  /** Runs on Enter. */
  onConfirm?: (text: string) => void;
  onFocus?: () => void;
}

interface InputState {
  value?: string;
  isHidden: boolean;
  /** Why the last text was not taken. */
  refusal?: string;
}

const toText = (value: MbTextInputProps['value']) => String(value ?? '');

/** A text box. With `secureTextEntry` its text starts hidden. A bound one fills its record's field. */
export class MbTextInput extends MbDataComponent<MbTextInputProps, InputState> {
  state: InputState = { isHidden: !!this.props.secureTextEntry };

  textInput: TextInputInstance | null = null;
  private accepted?: string;

  setValue(value: MbTextInputProps['value']) {
    this.accepted = toText(value);
    this.setState({ value: this.accepted, refusal: undefined });
  }

  /** Says beside the box why its text was not taken, and shows another text. */
  refuse(refusal: string, text = '') {
    this.accepted = text;
    this.change(text);
    this.setState({ refusal });
  }

  /** The shown text. A page that passes `value` decides on it alone. */
  getValue() {
    const { value = this.state.value ?? this.getCurValue() } = this.props;
    return toText(value);
  }

  private get store() {
    const { dataset } = this.props;
    return dataset ? this.page?.[dataset] : undefined;
  }

  private write(text: string) {
    const { field } = this.props;
    const { store } = this;
    // Leaving an unchanged field must not count as a change.
    if (!field || text === toText(this.getCurValue())) return;
    const record = store ? (store.getCurModel() ?? store.add({})?.[0]) : rowOf(this.holder)?.model;
    if (!record) return;
    record.data[field] = text;
    // From now on the record's value is shown.
    this.setState({ value: undefined });
  }

  clean() {
    this.setState({ value: '' });
  }

  focus() {
    this.textInput?.focus();
  }

  isFocused() {
    return !!this.textInput?.isFocused();
  }

  private change = (value: string) => {
    this.setState({ value, refusal: undefined }, () => void this.fire('onChangeText', value));
  };

  /** Checks the text when editing ends. An empty one always passes. */
  private endEditing = (text: string) => {
    const { inputType, regx = inputType && validators[inputType] } = this.props;
    if (!text || !regx || regx.test(text)) {
      this.accepted = text;
      this.fire('onEndEditing', text);
      // The page may have refused the text.
      this.write(this.accepted);
    } else if (this.handles('checkFailed')) {
      this.fire('checkFailed');
    } else {
      this.refuse(t('MbTextInput_hintInputError'), this.accepted ?? toText(this.getCurValue()));
    }
  };

  render() {
    const { icon, showClear = true, rowsNum = 1, secureTextEntry, isShowPassword = secureTextEntry, style, inputStyle } = this.props;
    const { placeholder = t('MbTextInput_defaultPlaceholder') } = this.props;
    const { placeholderTextColor = DefaultTheme.placeholderTextColor } = this.props;
    const { id, dataset, field, value, inputType, regx, checkFailed, onConfirm, showWordCount, ...input } = this.props;
    const { store } = this;
    const { editable = !store?.isReadonly() && !store?.getField(field)?.readonly } = this.props;
    const isTall = rowsNum !== 1 || !!input.multiline;
    // Browsers enlarge the page around smaller texts while they are typed.
    const fontSize = Math.max(16, DefaultTheme.getSize('font-size-medium'));
    const text = this.getValue();
    const { refusal } = this.state;
    const red = DefaultTheme.getSysColor('danger');
    const hasNote = !!refusal && !!text;
    return (
      <View style={[styles.box, hasNote && styles.noted, style]}>
        {icon && <Icon5 size={20} color="#666" {...icon} />}
        <TextInput
          autoCapitalize="none"
          multiline={isTall}
          numberOfLines={rowsNum || undefined}
          {...input}
          placeholder={refusal ?? placeholder}
          placeholderTextColor={refusal ? red : placeholderTextColor}
          ref={(instance) => void (this.textInput = instance)}
          editable={editable}
          value={text}
          secureTextEntry={isShowPassword ? this.state.isHidden : secureTextEntry}
          onChangeText={this.change}
          onFocus={() => void this.fire('onFocus')}
          onEndEditing={this.endEditing}
          onSubmitEditing={() => void this.fire('onConfirm', this.getValue())}
          style={[styles.input, { fontSize }, isTall && (showWordCount ? styles.counted : styles.tall), inputStyle]}
        />
        {showClear && editable && !!text && <ClearButton onPress={() => this.change('')} />}
        {showWordCount && (
          <Words size="small" quiet style={isTall && styles.below}>
            {text.length}/{input.inputLimit}
          </Words>
        )}
        {isShowPassword && (
          <PressArea
            {...keepsFocus}
            accessibilityLabel={t('common_show')}
            onPress={() => this.setState(({ isHidden }) => ({ isHidden: !isHidden }))}
            style={styles.eye}
          >
            <Icon5 type="ii" name={this.state.isHidden ? 'eye-off-outline' : 'eye-outline'} size={20} color="#666" />
          </PressArea>
        )}
        {hasNote && (
          <Words size="small" style={[styles.note, { color: red }]}>
            {refusal}
          </Words>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 12, gap: 8 },
  noted: { flexWrap: 'wrap' },
  note: { width: '100%', paddingBottom: 8 },
  input: { flex: 1, minHeight: 40, padding: 0, color: '#222' },
  tall: { minHeight: 80, paddingVertical: 10, textAlignVertical: 'top' },
  // The room for the count is a margin: long texts would scroll through a padding, and behind the figures.
  counted: { minHeight: 52, paddingTop: 10, marginBottom: 28, textAlignVertical: 'top' },
  below: { position: 'absolute', right: 12, bottom: 6 },
  eye: { width: 44, minHeight: 44, marginRight: -8, alignItems: 'center', justifyContent: 'center' },
});
