import { closeSync, mkdirSync, mkdtempSync, openSync, readSync, rmSync, writeSync } from 'node:fs';
import { access, copyFile, readdir, rename, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';

/**
 * What the phone's document store stands on, on Node: it takes the place of `expo-sqlite`, of `expo-file-system` and of
 * `#/platform/files`. The database is the same one, and runs the same statements.
 */
const documentPath = mkdtempSync(join(tmpdir(), 'phone-'));
process.once('exit', () => rmSync(documentPath, { recursive: true, force: true }));

export const files = {
  documentPath,
  exists: (path: string) => access(path).then(() => true, () => false),
  move: rename,
  copy: copyFile,
  remove: (path: string) => rm(path, { recursive: true }),
  list: (path: string) => readdir(path),
  url: (path: string) => path,
};

export class File {
  constructor(private readonly path: string) {}

  open() {
    const file = openSync(this.path, 'r+');
    return {
      readBytesSync(length: number) {
        const bytes = new Uint8Array(length);
        readSync(file, bytes);
        return bytes;
      },
      writeBytesSync: (bytes: Uint8Array) => writeSync(file, bytes),
      close: () => closeSync(file),
    };
  }
}

/** All that were opened, the latest last. */
export const databases: DatabaseSync[] = [];

export async function openDatabaseAsync(name: string, _options: unknown, folder: string) {
  // As phones do it: the path is taken for an address.
  const path = decodeURIComponent(folder);
  mkdirSync(path, { recursive: true });
  // Phones let the app change the schema.
  const database = new DatabaseSync(join(path, name), { defensive: false });
  databases.push(database);
  return {
    execAsync: async (source: string) => database.exec(source),
    runAsync: async (source: string, ...values: any[]) => database.prepare(source).run(...values),
    getAllAsync: async (source: string, ...values: any[]) => database.prepare(source).all(...values),
    closeAsync: async () => database.close(),
  };
}
