import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';

export { TextInput };
export type TextInputProps = ComponentProps<typeof TextInput>;
export type { TextInputInstance } from 'react-native';
