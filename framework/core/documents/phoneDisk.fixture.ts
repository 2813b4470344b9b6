import { closeSync, fstatSync, mkdirSync, mkdtempSync, openSync, readSync, rmSync, writeSync } from 'node:fs';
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
      offset: 0,
      get size() {
        return fstatSync(file).size;
      },
      readBytesSync(length: number) {
        const bytes = new Uint8Array(length);
        this.offset += readSync(file, bytes, { position: this.offset });
        return bytes;
      },
      writeBytesSync(bytes: Uint8Array) {
        this.offset += writeSync(file, bytes, 0, bytes.length, this.offset);
      },
      close: () => closeSync(file),
    };
  }
}

/** All that were opened, the latest last. */
export const databases: DatabaseSync[] = [];

/** Errors as phones have them. A release build may lose the words of all but those of a prepared statement that runs. */
function failing<Answer>(step: () => Answer, isRunning = false) {
  try {
    return step();
  } catch (error: any) {
    throw new Error(isRunning ? `Error code ${error.errcode & 255}: ${error.message}` : 'Call failed');
  }
}

export async function openDatabaseAsync(name: string, _options?: unknown, folder = '') {
  // As phones do it: the path is taken for an address.
  const path = decodeURIComponent(folder);
  if (path) mkdirSync(path, { recursive: true });
  // Phones let the app change the schema.
  const database = new DatabaseSync(join(path, name), { defensive: false });
  databases.push(database);
  const prepare = (source: string) => failing(() => database.prepare(source));
  return {
    execAsync: async (source: string) => failing(() => database.exec(source)),
    runAsync: async (source: string, ...values: any[]) => {
      const statement = prepare(source);
      return failing(() => statement.run(...values), true);
    },
    getAllAsync: async (source: string, ...values: any[]) => {
      const statement = prepare(source);
      return failing(() => statement.all(...values), true);
    },
    closeAsync: async () => database.close(),
  };
}
