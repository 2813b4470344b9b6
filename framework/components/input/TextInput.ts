import { keyboard } from '#/platform/keyboard';

export { TextInput, type TextInputInstance, type TextInputProps } from '#/platform/TextInput';

// The phone's back button closes the keyboard and leaves the focus where it is. Editing ends all the same.
keyboard.onHide(() => void keyboard.dismiss());
