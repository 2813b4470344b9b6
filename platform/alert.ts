import { Alert, AppState, type AlertButton, type AlertOptions } from 'react-native';
import { inOrder } from './inOrder';

export type { AlertButton, AlertOptions };

/**
 * Answers with the step that the user has chosen. The phone forgets a dialog that comes while the app is not in front, and one
 * that is open when it takes the app's window away: so it is shown again whenever the app is back.
 */
const ask = (title: string, message: string | undefined, buttons: AlertButton[], options: AlertOptions) =>
  new Promise<AlertButton['onPress']>((resolve) => {
    let shown = 0;
    const show = () => {
      const number = (shown += 1);
      const answer = (step: AlertButton['onPress']) => () => {
        // A dialog that is shown again closes its former self, which is no answer.
        if (number !== shown) return;
        returning.remove();
        resolve(step);
      };
      const choices = buttons.map((button) => ({ ...button, onPress: answer(button.onPress) }));
      Alert.alert(title, message, choices, { ...options, onDismiss: answer(options.onDismiss) });
    };
    const returning = AppState.addEventListener('change', (state) => state === 'active' && show());
    if (AppState.currentState === 'active') show();
  });

/** On the phone a second dialog would close the first. */
const oneByOne = inOrder();

/** The phone's dialog. Any button closes it; without buttons of the caller's it has one that only does that. */
export function alert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }], options: AlertOptions = {}) {
  void oneByOne(() => ask(title, message, buttons, options)).then((step) => step?.());
}
