import * as SecureStore from 'expo-secure-store';
import { inOrder } from './inOrder';
import type { KeyValueStore } from './storage';

const write = inOrder();

/** Secrets, such as the sign-in token, in the phone's protected store. */
export const credentials: KeyValueStore = {
  get: (key) => SecureStore.getItemAsync(storeKey(key)),

  set: (key, value) =>
    write(async () => {
      await writeKeys((await readKeys()).add(key));
      await SecureStore.setItemAsync(storeKey(key), value);
    }),

  remove: (key) => write(() => SecureStore.deleteItemAsync(storeKey(key))),

  clear: () =>
    write(async () => {
      for (const key of await readKeys()) await SecureStore.deleteItemAsync(storeKey(key));
      await writeKeys(new Set());
    }),
};

/** The store takes letters, digits, ".", "_" and "-": any other character becomes its number between two "-". */
const storeKey = (key: string) => key.replace(/[^\w.]/g, (character) => `-${character.charCodeAt(0)}-`);

/** The name of a list of all keys, since the store cannot say what it holds. No key turns into this name. */
const KEYS = '-keys-';
const readKeys = async () => new Set<string>(JSON.parse((await SecureStore.getItemAsync(KEYS)) ?? '[]'));
const writeKeys = (keys: Set<string>) => SecureStore.setItemAsync(KEYS, JSON.stringify([...keys]));
