import { uriconfig } from '#/framework/core/config';
import { OrgFunc } from '#/framework/core/session';
import { md5 } from '#/framework/core/values/md5';
import type { TemporaryStore } from '#/framework/data/collection/TemporarySaves';
import { credentials } from '#/platform/credentials';
import { files } from '#/platform/files';
import { inOrder } from '#/platform/inOrder';
import { randomBytes } from '#/platform/random';

/** Each member has a folder of their own, and each save a file named after its two keys. */
const pathOf = (key: string, subKey: string) =>
  `${files.downloadPath}/temporary/${OrgFunc.userId() || 'guest'}/${md5(key + subKey)}`;

/** A late write must not bring back what has been removed since. */
const write = inOrder();

/** The cipher is loaded when there is something to encipher, which few pages have. */
const cipher = async () => (await import('#/framework/core/values/StringFunc')).StringFunc;

/** Unsaved rows on the phone, enciphered. */
export const TemporaryUtils = {
  /** Callers need not wait: a failure is logged, and the earlier save stays. */
  save(key: string, subKey: string, record: object): Promise<void> {
    const path = pathOf(key, subKey);
    const text = JSON.stringify(record);
    const done = write(async () => files.writeText(path, (await cipher()).encrypt(text, await storeKey())));
    done.catch((error) => console.warn('暂存失败:', error?.message));
    return done;
  },

  /** The record's JSON text, or nothing. */
  async get(key: string, subKey: string): Promise<string | undefined> {
    const path = pathOf(key, subKey);
    if (!(await files.exists(path))) return undefined;
    return (await cipher()).decrypt(await files.readText(path), await storeKey());
  },

  remove(key: string, subKey: string): Promise<void> {
    const path = pathOf(key, subKey);
    return write(() => files.remove(path));
  },
};

let ownKey: Promise<string> | undefined;

/** 16 characters: the deployment's setting, or a key that this installation made for itself. */
function storeKey(): Promise<string> | string {
  if (uriconfig.temporaryKey) return uriconfig.temporaryKey;
  ownKey ??= readOrMakeKey();
  ownKey.catch(() => (ownKey = undefined));
  return ownKey;
}

async function readOrMakeKey() {
  const kept = await credentials.get('temporary_key');
  if (kept) return kept;
  const made = btoa(String.fromCharCode(...randomBytes(12)));
  await credentials.set('temporary_key', made);
  return made;
}

/** Where the data sets of one page keep their unsaved rows. */
export function temporaryAdapter(routeName: string, viewItemId = ''): TemporaryStore {
  return {
    keyExrp: () => routeName + viewItemId,

    save(key, modelFile, pack) {
      if (pack?.data?.length) return TemporaryUtils.save(key || routeName, modelFile, pack);
    },

    async get(key, modelFile) {
      const text = await TemporaryUtils.get(key || routeName, modelFile);
      return text && JSON.parse(text);
    },

    remove: (key, modelFile) => TemporaryUtils.remove(key || routeName, modelFile),
  };
}
