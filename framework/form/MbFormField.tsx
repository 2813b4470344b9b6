import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { ClearButton } from '#/framework/components/input/ClearButton';
import { TextInput, type TextInputInstance, type TextInputProps } from '#/framework/components/input/TextInput';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';
import { Icon5, type IconOptions } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { navigate } from '#/framework/runtime/navigation/navigation';

type InputProps = Pick<
  TextInputProps,
  'autoComplete' | 'inputLimit' | 'keyboardType' | 'secureTextEntry' | 'showSoftInputOnFocus' | 'onPressIn'
>;

interface TextFieldProps extends InputProps {
  /** False: the value comes from the buttons alone. */
  enableKeyboardInput?: boolean;
  /** Buttons that fetch the value from a printed code or from a tag. */
  showScan?: boolean;
  showNfc?: boolean;
  hideCleanBtn?: boolean;
  /** More than one makes a box of that many lines, and 0 one that grows with its text. */
  rowsNum?: number;
  showWordCount?: boolean;
  /** Runs while the member types, and gets the field itself as well. */
  onChangeText?: (text: string, field: TextField) => void;
  onFocus?: () => void;
}

/** A button after the text. */
export interface FieldButton {
  icon: Partial<IconOptions>;
  label: string;
  onPress: () => void;
}

const keyboards: Record<string, TextInputProps['keyboardType']> = {
  dbInt: 'number-pad',
  dbFloat: 'numeric',
  dbDouble: 'numeric',
};

/** A typed text or number. It goes into the record when editing ends. */
export class TextField<Props = {}> extends FormField<TextFieldProps & Props> {
  protected readonly saysWhy = true;
  private input = createRef<TextInputInstance>();

  focus() {
    this.input.current?.focus();
  }

  isFocused() {
    return !!this.state.isTyping;
  }

  protected get isVertical() {
    const { rowsNum = 1, direction } = this.props;
    return direction ? super.isVertical : rowsNum > 1;
  }

  private change = (text: string) => {
    this.setValue(text);
    this.fire('onChangeText', text, this);
  };

  /** Takes the text of a scanned code or a tag. */
  protected receive(text: string) {
    this.onEndEditing(text);
  }

  protected get buttons(): FieldButton[] {
    const { showScan, showNfc } = this.props;
    const fetchFrom = (screen: string) => () => navigate(screen, { scanCallback: (text: string) => this.receive(text) });
    const scan = { icon: { type: 'ii', name: 'scan' }, label: '扫一扫', onPress: fetchFrom('Scan') };
    const nfc = { icon: { type: 'mci', name: 'nfc' }, label: 'NFC', onPress: fetchFrom('Nfc') };
    return [...(showScan ? [scan] : []), ...(showNfc ? [nfc] : [])];
  }

  protected get canType() {
    return this.props.enableKeyboardInput ?? true;
  }

  protected renderContent() {
    if (this.isReadonly) return this.renderText();
    return (
      <>
        {this.canType ? this.renderInput() : this.renderText()}
        {this.buttons.map(({ icon, label, onPress }) => (
          <PressArea key={label} accessibilityLabel={label} onPress={onPress} style={styles.button}>
            <Icon5 size={18} {...icon} />
          </PressArea>
        ))}
      </>
    );
  }

  private renderInput() {
    const { rowsNum = 1, inputLimit, showWordCount, hideCleanBtn } = this.props;
    const { autoComplete, keyboardType, secureTextEntry, showSoftInputOnFocus, onPressIn } = this.props;
    const { hint, text } = this;
    return (
      <>
        <TextInput
          {...{ autoComplete, inputLimit, secureTextEntry, showSoftInputOnFocus, onPressIn }}
          ref={this.input}
          accessibilityLabel={this.title}
          autoCapitalize="none"
          keyboardType={keyboardType ?? keyboards[this.definition?.dbtype ?? '']}
          multiline={rowsNum !== 1}
          // A box is measured for no more than this number of lines, so one that grows with its text names none.
          numberOfLines={rowsNum || undefined}
          submitBehavior={rowsNum > 1 ? 'newline' : 'blurAndSubmit'}
          placeholder={hint.text}
          placeholderTextColor={hint.color}
          value={text}
          onChangeText={this.change}
          onFocus={() => {
            this.setState({ isTyping: true });
            this.fire('onFocus');
          }}
          onEndEditing={(typed) => {
            this.setState({ isTyping: false });
            // Blanks alone say nothing.
            this.onEndEditing(typed.trim() ? typed : '');
          }}
          style={[
            this.textStyle,
            styles.input,
            rowsNum > 1 && { minHeight: 24 * rowsNum },
            !rowsNum && growing,
            showWordCount && styles.counted,
          ]}
        />
        {this.state.isTyping && !!text && rowsNum < 2 && !hideCleanBtn && <ClearButton onPress={() => this.change('')} />}
        {showWordCount && (
          <Words size="small" quiet style={styles.count}>
            {text.length}/{inputLimit}
          </Words>
        )}
      </>
    );
  }
}

export const MbFormField = inForm(TextField);

/** A browser must be told to let a box grow with its text; phones do it by themselves. */
const growing: object = { fieldSizing: 'content' };

const styles = StyleSheet.create({
  input: { flex: 1, minHeight: 40, paddingHorizontal: 0, paddingVertical: 9 },
  // Room for the count of letters. A padding would not do: long texts scroll through it, and below the count.
  counted: { marginBottom: 28 },
  button: { width: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
  count: { position: 'absolute', right: 0, bottom: 8 },
});
