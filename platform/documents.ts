import { openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { files } from './files';
import { nextTurn } from './nextTurn';
import { toError } from './toError';

/** JSON that is known by its id. */
export type StoredDocument = Record<string, any> & { _id: string | number };

/** Collections of documents that outlive the app's run. Each collection is asked for one thing after the other. */
export interface DocumentStore {
  /** A whole collection, in the order in which its documents came. */
  read(collection: string): Promise<StoredDocument[]>;
  /** Writes all the documents or none. One that is there already keeps its place. */
  write(collection: string, documents: StoredDocument[]): Promise<void>;
  /** Removes all the documents or none. */
  remove(collection: string, documents: StoredDocument[]): Promise<void>;
  /** Removes the collections whose names have this ending. */
  forget(ending: string): Promise<void>;
}

const root = `${files.documentPath}/documents`;

/** Each collection has a folder for its database. A path in which "%" stands would be decoded on its way there. */
const folderOf = (name: string) => encodeURIComponent(name).replaceAll('%', '+');

/** Every write is flushed before it is answered: it outlives a phone that loses its power. */
const setUp = `
  pragma busy_timeout = 5000;
  pragma journal_mode = wal;
  pragma synchronous = full;
  create table if not exists documents (place integer primary key, id unique, document text);`;

/** One statement is one transaction. Replacing a row would move its document to the end. */
const put = `
  insert into documents (id, document) select value ->> 0, value ->> 1 from json_each(?) where true
  on conflict (id) do update set document = excluded.document`;
const cut = 'delete from documents where id in (select value from json_each(?))';

/** Each folder's one connection: it stays open as long as the app runs. */
const connections = new Map<string, Promise<SQLiteDatabase>>();

async function open(folder: string) {
  const database = await openDatabaseAsync('documents.db', undefined, `${root}/${folder}`);
  try {
    await database.execAsync(setUp);
    return database;
  } catch (error) {
    await database.closeAsync();
    throw error;
  }
}

function connect(folder: string) {
  const connection = connections.get(folder) ?? open(folder);
  connections.set(folder, connection);
  // A phone that is full now may have room later.
  connection.catch(() => connections.delete(folder));
  return connection;
}

async function close(folder: string) {
  const connection = connections.get(folder);
  connections.delete(folder);
  await (await connection)?.closeAsync();
}

/**
 * Set aside and not written over: someone may still want what is in it. Its latest changes lie beside it and go first, since
 * a new database would take them for its own.
 */
async function setAside(folder: string) {
  await close(folder);
  for (const part of ['.db-wal', '.db']) {
    const path = `${root}/${folder}/documents${part}`;
    if (await files.exists(path)) await files.move(path, `${root}/${folder}/damaged${part}`);
  }
}

/** Takes a step on a collection's database, or on a new one if that is damaged. */
async function on<Answer>(collection: string, step: (database: SQLiteDatabase) => Promise<Answer>): Promise<Answer> {
  const folder = folderOf(collection);
  try {
    return await step(await connect(folder));
  } catch (error) {
    if (!/malformed(?! JSON)|not a database/.test(toError(error).message)) throw error;
    await setAside(folder);
    return step(await connect(folder));
  }
}

/** This many documents are read at once. Then the screen has its turn. */
const portion = 500;
const nextRows = `select place, document from documents where place > ? order by place limit ${portion}`;

export const documents: DocumentStore = {
  read: (collection) =>
    on(collection, async (database) => {
      const found: StoredDocument[] = [];
      for (let last = 0; ; ) {
        const rows = await database.getAllAsync<{ place: number; document: string }>(nextRows, last);
        for (const { document } of rows) found.push(JSON.parse(document));
        if (rows.length < portion) return found;
        last = rows.at(-1)!.place;
        await new Promise<void>(nextTurn);
      }
    }),

  async write(collection, documents) {
    const rows = documents.map((document) => [document._id, JSON.stringify(document)]);
    await on(collection, (database) => database.runAsync(put, JSON.stringify(rows)));
  },

  async remove(collection, documents) {
    const ids = JSON.stringify(documents.map(({ _id }) => _id));
    await on(collection, (database) => database.runAsync(cut, ids));
  },

  async forget(ending) {
    for (const folder of await files.list(root)) {
      if (!folder.endsWith(folderOf(ending))) continue;
      await close(folder);
      await files.remove(`${root}/${folder}`);
    }
  },
};
