/*
 * Passes on the platform keyboard's state, asked at each read, and its dismissal.
 */
import { keyboard } from '#/platform/keyboard';

export const KeyboardHelper = {
  get isShow() {
    return keyboard.isShown();
  },
  dismissKeyboard: (): Promise<void> => keyboard.dismiss(),
};
