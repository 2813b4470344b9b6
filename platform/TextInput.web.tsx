import { StyleSheet, TextInput as BareTextInput, type TextInputEndEditingEvent } from 'react-native';
import type { TextInputProps } from './TextInput';

/**
 * In a browser the toolkit's input never says that editing has ended, which is when form fields save.
 * It ends when the focus leaves, and submitting makes it leave.
 */
export function TextInput({ onBlur, onEndEditing, submitBehavior, blurOnSubmit, style, ...props }: TextInputProps) {
  return (
    <BareTextInput
      {...props}
      blurOnSubmit={submitBehavior ? submitBehavior === 'blurAndSubmit' : blurOnSubmit}
      style={[styles.input, style]}
      // A click here belongs to the field: it must not press the row or overlay around it.
      onClick={(event) => event.stopPropagation()}
      onBlur={(event) => {
        // The whole window lost the focus and will give it back: the member goes on typing then.
        if (document.activeElement === (event.target as unknown)) return;
        onBlur?.(event);
        onEndEditing?.(event as unknown as TextInputEndEditingEvent);
      }}
    />
  );
}

const styles = StyleSheet.create({
  /** As on a phone, there is no frame around the field in use, and its row decides how narrow it gets. */
  input: { outlineStyle: 'none' as 'solid', minWidth: 0 },
});
