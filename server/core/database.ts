import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, renameSync } from 'node:fs';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { initial } from './initial';
import { goOnWithRow } from './patience';
import { createTables, tables } from './schema';

/** A digest of the tables' declarations. A file with another one cannot be used any more. */
const shape = createHash('sha256').update(JSON.stringify(tables)).digest().readInt32BE();

/** The path of the first picture in attachment texts such as "a.png;120;2027-01/x.png;image/png|…". */
const firstPicture = (...attachments: any[]) => attachments.find(Boolean)?.split('|')[0].split(';')[2] ?? null;

/** Opens the tables in a folder or in memory. New ones are filled first. */
export function openDatabase(folder: string, fill: (database: DatabaseSync) => void): DatabaseSync {
  const inMemory = folder === ':memory:';
  const path = inMemory ? folder : join(folder, 'mall.db');
  if (!inMemory) mkdirSync(folder, { recursive: true });
  const open = () => {
    const database = new DatabaseSync(path);
    // What the server has confirmed outlives a power cut.
    database.exec('pragma journal_mode = wal; pragma synchronous = full');
    database.function('picture', { varargs: true, deterministic: true }, firstPicture);
    database.function('initial', { deterministic: true }, initial);
    database.function('go_on', goOnWithRow);
    return database;
  };

  if (!inMemory && existsSync(path)) {
    const database = open();
    if ((database.prepare('pragma user_version').get() as any).user_version === shape) return database;
    database.close();
    const aside = join(folder, `mall-${Date.now()}.db`);
    renameSync(path, aside);
    console.log(`数据表已更新，旧数据保存在 ${aside}`);
  }
  const database = open();
  createTables(database);
  fill(database);
  database.exec(`pragma user_version = ${shape}`);
  return database;
}

export function emptyTables(database: DatabaseSync) {
  database.exec('pragma foreign_keys = off');
  database.exec(Object.keys(tables).map((name) => `delete from ${name};`).join('\n'));
  database.exec('pragma foreign_keys = on');
}
