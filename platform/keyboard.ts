import { Keyboard, TextInput } from 'react-native';

/** The on-screen keyboard. */
export const keyboard = {
  /** Whether the keyboard comes onto the screen, and takes room there. On a keyboard on the screen, Enter begins a new line. */
  isOnScreen: true,

  isShown: (): boolean => Keyboard.isVisible(),

  /** Whether a field is being typed in. The phone's back button closes the keyboard before that ends. */
  isInUse: (): boolean => !!TextInput.State.currentlyFocusedInput(),

  /** Closes the keyboard, which ends the editing of the field in use. Completes when it has gone. */
  dismiss: (): Promise<void> =>
    new Promise((resolve) => {
      if (Keyboard.isVisible()) {
        const end = () => {
          hiding.remove();
          resolve();
        };
        const hiding = keyboard.onHide(end);
        // Some phones never say that it has.
        setTimeout(end, 500);
      } else if (keyboard.isInUse()) {
        // The keyboard has just gone, or is a real one. The field tells a moment later what was typed last.
        setTimeout(resolve, 100);
      } else resolve();
      Keyboard.dismiss();
    }),

  /** Tells the keyboard's height, again whenever that changes. */
  onShow: (listener: (height: number) => void): { remove(): void } =>
    Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => listener(endCoordinates.height)),

  onHide: (listener: () => void): { remove(): void } => Keyboard.addListener('keyboardDidHide', listener),
};
