import type { ComponentProps } from 'react';
import { TextInput as BareTextInput } from 'react-native';

export type { TextInputInstance } from 'react-native';

export interface TextInputProps extends ComponentProps<typeof BareTextInput> {
  /** Turns what is typed into what the field takes. Only browsers tell whether a word is still being composed in it. */
  accept?: (typed: string, isComposing?: boolean) => string;
}

export const TextInput = ({ accept = (typed) => typed, onChangeText, ...props }: TextInputProps) => (
  <BareTextInput {...props} onChangeText={(typed) => onChangeText?.(accept(typed))} />
);
