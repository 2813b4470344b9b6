/*
 * Reads and writes the phone's clipboard; set drops the library's own answer.
 */
import { getStringAsync, setStringAsync } from 'expo-clipboard';

export const clipboard = {
  set: async (text: string): Promise<void> => void (await setStringAsync(text)),
  get: (): Promise<string> => getStringAsync(),
};
