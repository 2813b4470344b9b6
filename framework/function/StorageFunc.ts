import { report, type Callbacks } from '#/framework/function/results';
import { storage } from '#/platform/storage';

type Keyed = Callbacks & { key: string };

const work = (name: string, callbacks: Callbacks, change: () => Promise<void>) =>
  report(callbacks, async () => {
    await change();
    return { errMsg: `${name}:ok` };
  });

/** Values that outlive the app's run, as JSON. */
const kept = {
  setStorage: ({ key, data, ...callbacks }: Keyed & { data: unknown }) =>
    work('setStorage', callbacks, () => storage.set(key, JSON.stringify(data))),

  getStorage: ({ key, ...callbacks }: Keyed): Promise<{ data: any; errMsg: string }> =>
    report(callbacks, async () => {
      const text = await storage.get(key);
      if (!text) throw { errMsg: 'getStorage:fail data not found' };
      return { data: JSON.parse(text), errMsg: 'getStorage:ok' };
    }),

  removeStorage: ({ key, ...callbacks }: Keyed) => work('removeStorage', callbacks, () => storage.remove(key)),

  /** Sizes are in kilobytes. */
  getStorageInfo: (callbacks: Callbacks = {}) =>
    report(callbacks, async () => {
      const keys = await storage.keys();
      const values = await Promise.all(keys.map((key) => storage.get(key)));
      const size = values.reduce((sum, value) => sum + (value?.length ?? 0), 0) / 1024;
      return { errMsg: 'getStorageInfo:ok', keys, currentSize: Number(size.toFixed(2)), limitSize: Infinity };
    }),

  /** Removes what pages have kept, and what the app itself has, but for the keys in `except`. */
  clearStorage: ({ except = [], ...callbacks }: Callbacks & { except?: string[] } = {}) =>
    work('clearStorage', callbacks, async () => {
      const keys = (await storage.keys()).filter((key) => !except.includes(key));
      await Promise.all(keys.map((key) => storage.remove(key)));
    }),
};

type Name = keyof typeof kept;

/** A mini program's calls that answer at once. Pages may know them from there; a phone cannot do it, and says so. */
const atOnce = Object.fromEntries(
  Object.keys(kept).map((name) => [
    `${name}Sync`,
    () => {
      const error = new Error(`RN 端暂不支持 API ${name}Sync, 请使用 ${name}`);
      console.error(error.message);
      return error;
    },
  ]),
) as Record<`${Name}Sync`, (...args: unknown[]) => Error>;

export const StorageFunc = { ...kept, ...atOnce };
