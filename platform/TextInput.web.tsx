import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, TextInput as BareTextInput, type TextInputEndEditingEvent, type TextInputInstance } from 'react-native';
import type { TextInputProps } from './TextInput';

/**
 * In a browser the toolkit's input never says that editing has ended, which is when form fields save.
 * It ends when the focus leaves, and submitting makes it leave.
 */
export function TextInput({ ref, accept, onChangeText, onBlur, onEndEditing, submitBehavior, blurOnSubmit, style, ...props }: TextInputProps) {
  const input = useRef<HTMLInputElement & TextInputInstance>(null);
  useImperativeHandle(ref, () => input.current!, []);

  const take = (isComposing: boolean) => {
    const field = input.current!;
    const typed = field.value;
    const text = accept ? accept(typed, isComposing) : typed;
    if (text !== typed) {
      // Without this the caret would go to the end.
      const caret = text.length - typed.length + (field.selectionEnd ?? typed.length);
      field.value = text;
      if (field.selectionEnd !== null) field.setSelectionRange(caret, caret);
    }
    onChangeText?.(text);
  };
  const newest = useRef(take);
  newest.current = take;
  // When a composed word is complete, its text does not change any more: only this event tells of it.
  useEffect(() => {
    const field = input.current!;
    const finish = () => newest.current(false);
    field.addEventListener('compositionend', finish);
    return () => field.removeEventListener('compositionend', finish);
  }, []);

  return (
    <BareTextInput
      {...props}
      ref={input}
      blurOnSubmit={submitBehavior ? submitBehavior === 'blurAndSubmit' : blurOnSubmit}
      style={[styles.input, style]}
      onChange={({ nativeEvent }) => take(!!(nativeEvent as unknown as InputEvent).isComposing)}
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
