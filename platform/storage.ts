import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts that outlive the app's run. */
export interface KeyValueStore {
  /** Nothing stored gives null; an empty text is a value. */
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
  clear(): Promise<void>;
}

export const storage: KeyValueStore & { keys(): Promise<string[]> } = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, value) => AsyncStorage.setItem(key, value),
  remove: (key) => AsyncStorage.removeItem(key),
  clear: () => AsyncStorage.clear(),
  keys: async () => [...(await AsyncStorage.getAllKeys())],
};
