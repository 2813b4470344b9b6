import { useRef } from 'react';
import { mobileNumber, plainDigits } from '#/framework/components/input/mobileNumber';
import { tellLimit, withinLimit } from '#/framework/components/input/typingLimit';
import { keyboard } from '#/platform/keyboard';
import { TextInput as PlatformInput, type TextInputProps as PlatformProps } from '#/platform/TextInput';

export type { TextInputInstance } from '#/platform/TextInput';

/** How long a phone may take, in milliseconds, to bring another keyboard: many have one of their own for passwords. */
const patience = 500;
let ending: ReturnType<typeof setTimeout> | undefined;

// The phone's back button closes the keyboard and leaves the focus where it is. Editing ends all the same.
keyboard.onHide(() => {
  clearTimeout(ending);
  ending = setTimeout(() => keyboard.isShown() || keyboard.dismiss(), patience);
});

export interface TextInputProps extends Omit<PlatformProps, 'accept' | 'maxLength' | 'onEndEditing'> {
  /** The longest text in characters. Longer ones are cut, and the member reads why: `limitHint` replaces the usual words. */
  inputLimit?: number;
  limitHint?: string;
  onEndEditing?: (text: string) => void;
}

const letters = /^[a-z'\u2006]+$/i;

/** A number without blanks, with which people write and paste it. */
const withoutBlanks = (typed: string) => plainDigits(typed).replace(/\s/g, '');
const numbers: Partial<Record<string, (typed: string) => string>> = {
  'phone-pad': mobileNumber, 'number-pad': withoutBlanks, 'decimal-pad': withoutBlanks, numeric: withoutBlanks,
};

/**
 * The text box beneath all others. Its rules are for words, and not for the letters from which one is being composed:
 * where nobody tells which they are, letters beyond the limit wait for what follows.
 */
export function TextInput({ value = '', inputLimit, limitHint, onChangeText, onFocus, onEndEditing, ...props }: TextInputProps) {
  const limit = inputLimit || Infinity;
  const composing = useRef<string>(undefined);
  /** The text before the word that is being composed now. */
  const settled = useRef(value);
  if (value !== composing.current) settled.current = value;
  const isInUse = useRef(false);

  const accept = (typed: string, isComposing?: boolean) => {
    const given = numbers[props.keyboardType ?? '']?.(typed) ?? typed;
    const { text, excess } = withinLimit(given, settled.current, limit);
    composing.current = (isComposing ?? letters.test(excess)) ? typed : undefined;
    if (composing.current !== undefined) return typed;
    if (excess) tellLimit(limit, limitHint);
    return text;
  };

  return (
    <PlatformInput
      {...props}
      value={value}
      accept={accept}
      onChangeText={(text) => {
        onChangeText?.(text);
        // Without the focus the phone itself has filled the text in, and no end of editing will follow.
        if (!isInUse.current) onEndEditing?.(text);
      }}
      onFocus={(event) => {
        isInUse.current = true;
        clearTimeout(ending);
        onFocus?.(event);
      }}
      onEndEditing={({ nativeEvent }) => {
        isInUse.current = false;
        const text = accept(nativeEvent.text, false);
        if (text !== nativeEvent.text) onChangeText?.(text);
        onEndEditing?.(text);
      }}
    />
  );
}
