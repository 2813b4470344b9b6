/*
 * Keeps the texts in localStorage; `async` turns what it throws, as when it is full, into a
 * rejected promise.
 */
import type * as phone from './storage';

export const storage: typeof phone.storage = {
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
  clear: async () => localStorage.clear(),
  keys: async () => Array.from(localStorage, (_, index) => localStorage.key(index)!),
};
