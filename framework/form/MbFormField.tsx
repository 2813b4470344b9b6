import { createRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { ClearButton } from '#/framework/components/ClearButton';
import { TextInput, type TextInputInstance, type TextInputProps } from '#/framework/components/TextInput';
import { withinLimit } from '#/framework/components/typingLimit';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';

export interface TextFieldProps extends Pick<TextInputProps, 'keyboardType'> {
  /** More than one makes a box of that many lines, and 0 one that grows with its text. */
  rowsNum?: number;
  /** Longer texts are cut. */
  inputLimit?: number;
  showWordCount?: boolean;
  /** While the member types. */
  onChangeText?: (text: string) => void;
}

const keyboards: Record<string, TextInputProps['keyboardType']> = {
  dbInt: 'number-pad',
  dbFloat: 'numeric',
  dbDouble: 'numeric',
};

/** A typed text or number. It goes into the record when editing ends. */
export class TextField<Props = {}> extends FormField<TextFieldProps & Props> {
  private input = createRef<TextInputInstance>();

  focus() {
    this.input.current?.focus();
  }

  protected get isVertical() {
    const { rowsNum = 1, direction = rowsNum > 1 ? 'vertical' : 'horizontal' } = this.props;
    return direction === 'vertical';
  }

  private change = (typed: string) => {
    const text = withinLimit(typed, this.props.inputLimit);
    this.setValue(text);
    this.fire('onChangeText', text);
  };

  protected renderContent() {
    const text = String(this.getShownValue() ?? '');
    if (this.isReadonly) return this.renderText(text);
    const { rowsNum = 1, inputLimit, showWordCount, keyboardType } = this.props;
    const { hint } = this;
    return (
      <>
        <TextInput
          ref={this.input}
          accessibilityLabel={this.title}
          allowFontScaling={false}
          autoCapitalize="none"
          keyboardType={keyboardType ?? keyboards[this.definition?.dbtype ?? '']}
          multiline={rowsNum !== 1}
          numberOfLines={rowsNum || 1}
          submitBehavior={rowsNum > 1 ? 'newline' : 'blurAndSubmit'}
          placeholder={hint.text}
          placeholderTextColor={hint.color}
          value={text}
          onChangeText={this.change}
          onFocus={() => this.setState({ isTyping: true })}
          onEndEditing={({ nativeEvent }) => {
            this.setState({ isTyping: false });
            this.onEndEditing(nativeEvent.text);
          }}
          style={[
            this.textStyle,
            styles.input,
            rowsNum > 1 && { minHeight: 24 * rowsNum },
            !rowsNum && growing,
            showWordCount && styles.counted,
          ]}
        />
        {this.state.isTyping && !!text && rowsNum < 2 && <ClearButton onPress={() => this.change('')} />}
        {showWordCount && (
          <Text allowFontScaling={false} style={styles.count}>
            {text.length}/{inputLimit}
          </Text>
        )}
      </>
    );
  }
}

export const MbFormField = inForm(TextField);

/** A browser must be told; phones let such a box grow by themselves. */
const growing: object = { fieldSizing: 'content' };

const styles = StyleSheet.create({
  input: { flex: 1, minHeight: 40, paddingHorizontal: 0, paddingVertical: 9 },
  counted: { paddingBottom: 28 },
  count: { position: 'absolute', right: 0, bottom: 8, color: '#999', fontSize: 12 },
});
