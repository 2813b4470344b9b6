import { keyboard } from '#/platform/keyboard';

const patience = 500;

export const KeyboardHelper = {
  get isShow() {
    return keyboard.isShown();
  },

  /**
   * Completes when the keyboard has gone, so that whoever waits finds the input finished. Some phones never say that
   * it has: then after a moment.
   */
  dismissKeyboard: (): Promise<void> =>
    Promise.race([keyboard.dismiss(), new Promise<void>((resolve) => setTimeout(resolve, patience))]),
};
