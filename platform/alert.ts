import { Alert, type AlertButton, type AlertOptions } from 'react-native';

export type { AlertButton, AlertOptions };

/** The phone's dialog. Any button closes it; without buttons of the caller's it has one that only does that. */
export const alert = (title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void =>
  Alert.alert(title, message, buttons, options);
