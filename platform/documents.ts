import { File } from 'expo-file-system';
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

const table = 'documents (place integer primary key, id unique, document text)';

/**
 * Every write is flushed before it is answered: it outlives a phone that loses its power. What is removed is overwritten, or
 * mending the database would bring it back.
 */
const setUp = [
  'pragma busy_timeout = 5000',
  'pragma journal_mode = wal',
  'pragma synchronous = full',
  'pragma secure_delete = on',
  `create table if not exists ${table}`,
];

/** One statement is one transaction. Replacing a row would move its document to the end. */
const put = `
  insert into documents (id, document) select value ->> 0, value ->> 1 from json_each(?) where true
  on conflict (id) do update set document = excluded.document`;
const cut = 'delete from documents where id in (select value from json_each(?))';

/** Each folder's one connection: it stays open as long as the app runs. */
const connections = new Map<string, Promise<SQLiteDatabase>>();

async function open(folder: string, mending?: Promise<void>) {
  await mending;
  await putInPlace(folder);
  const database = await openDatabaseAsync('documents.db', undefined, `${root}/${folder}`);
  try {
    for (const statement of setUp) await database.runAsync(statement);
    const ours = 'select 1 from sqlite_schema where rootpage = 2 and sql = ?';
    if (!(await database.getAllAsync(ours, `CREATE TABLE ${table}`)).length) throw damage;
    return database;
  } catch (error) {
    await database.closeAsync();
    await findDamage(fileOf(folder));
    throw error;
  }
}

/**
 * Fails if the database is damaged, and says so. Release builds may lose the words of an error that comes before a statement runs,
 * and most statements read the file by then. "attach" reads it while it runs.
 */
async function findDamage(path: string) {
  const database = await openDatabaseAsync(':memory:', { useNewConnection: true });
  await database.runAsync('attach ? as damaged', path).finally(() => database.closeAsync());
}

function connect(folder: string, mending?: Promise<void>) {
  const connection = connections.get(folder) ?? open(folder, mending);
  connections.set(folder, connection);
  // A phone that is full now may have room later.
  connection.catch(() => connections.delete(folder));
  return connection;
}

async function close(folder: string) {
  const connection = connections.get(folder);
  connections.delete(folder);
  await connection?.then((database) => database.closeAsync(), () => {});
}

const damage = new Error('Error code 11: damage that raises no error');

/**
 * A damaged database brings texts that are no JSON, or refuses statements that are right: as wrong (1), for lack of memory (7), or
 * since the file is read-only (8), damaged (11) or no database (26), or a text too long (18). A full phone gives other reasons.
 */
const isDamage = (error: unknown) =>
  error instanceof SyntaxError || /Error code (1(?!.*malformed JSON)|7|8|11|18|26):/.test(toError(error).message);

/** A damaged row may bring anything but the document that was written. */
const isWhole = "iif(json_valid(document), document ->> '_id') = id";

const fileOf = (folder: string, name = 'documents') => `${root}/${folder}/${name}.db`;

/** A database's latest changes lie beside it, and go first: if the app is ended in between, the rest follows them. */
async function bring(how: 'copy' | 'move', from: string, to: string) {
  for (const part of ['-shm', '-wal', '']) if (await files.exists(from + part)) await files[how](from + part, to + part);
}

/**
 * Brings all that can be read of a damaged database into a new one. The old one stays as it is until that is complete: only a
 * copy of it is opened.
 */
async function mend(folder: string) {
  const work = `${folder}/mending`;
  const clear = async () => {
    await close(work);
    if (await files.exists(`${root}/${work}`)) await files.remove(`${root}/${work}`);
  };
  await close(folder);
  // The app may have been ended in the middle of it.
  await clear();
  try {
    const database = await connect(work);
    await bring('copy', fileOf(folder), fileOf(work, 'copy'));
    await gather(database, fileOf(work), fileOf(work, 'copy'));
    await close(work);
    await files.move(fileOf(work), fileOf(folder, 'mended'));
  } finally {
    await clear();
  }
}

/** A damaged page does not lead to the others any more. So each page is read as if the table began there. */
async function gather(database: SQLiteDatabase, path: string, damaged: string) {
  await database.execAsync('pragma wal_checkpoint; pragma synchronous = normal; pragma writable_schema = on');
  // The first page says what is in a database. A new one's fits all of ours, once its size is left open.
  const [from, to] = [path, damaged].map((file) => new File(files.url(file)).open());
  to.writeBytesSync(from.readBytesSync(4096).fill(0, 28, 32));
  await database.runAsync('attach ? as damaged', damaged);
  await database.execAsync('pragma damaged.synchronous = off');
  const [{ page_count }] = await database.getAllAsync<{ page_count: number }>('pragma damaged.page_count');
  // What was cut short is filled up to whole pages.
  to.offset = to.size;
  to.writeBytesSync(new Uint8Array(Math.max(0, page_count * 4096 - to.size!)));
  for (const file of [from, to]) file.close();

  const unlessDamaged = <Row>(question: string) =>
    database.getAllAsync<Row>(question).catch((error) => {
      if (!isDamage(error)) throw error;
    });
  const take = (some = '') =>
    unlessDamaged(`
      insert into main.documents
      select place, id, json(document) from (select * from damaged.documents not indexed ${some}) where ${isWhole}
      on conflict (id) do update set document = excluded.document where excluded.place > place
      on conflict do nothing`);
  for (let page = 2; page <= page_count; page += 1) {
    await database.execAsync(`
      update damaged.sqlite_schema set rootpage = ${page} where name = 'documents';
      pragma damaged.schema_version = ${page}`);
    if (await take()) continue;
    // A damaged row keeps the others from coming with it. No page has room for more than 250.
    const rows = await unlessDamaged('select 1 from damaged.documents not indexed limit 250');
    for (const row of rows?.keys() ?? []) await take(`limit 1 offset ${row}`);
  }
  // On a full phone this fails. Closing would leave half of it out, and say nothing.
  await database.execAsync('pragma main.wal_checkpoint(truncate)');
}

/** A mended database takes the place of the damaged one. That is set aside for good: someone may still want what is in it. */
async function putInPlace(folder: string) {
  const mended = fileOf(folder, 'mended');
  if (!(await files.exists(mended))) return;
  let aside = 'damaged';
  for (let count = 2; await files.exists(fileOf(folder, aside)); count += 1) aside = `damaged${count}`;
  await bring('move', fileOf(folder), fileOf(folder, aside));
  await files.move(mended, fileOf(folder));
}

/** Takes a step on a collection's database. If that is damaged, it is mended first. */
async function on<Answer>(collection: string, step: (database: SQLiteDatabase) => Promise<Answer>): Promise<Answer> {
  const folder = folderOf(collection);
  const take = async () => step(await connect(folder));
  try {
    return await take().catch(async (error) => {
      if (!/Error code 10:/.test(toError(error).message)) throw error;
      // A full phone says so or, which shows now, a file that was cut short.
      await (await connect(folder)).runAsync('pragma wal_checkpoint');
      return take();
    });
  } catch (error) {
    if (!isDamage(error)) throw error;
    return step(await connect(folder, mend(folder)));
  }
}

/** This many documents are read at once. Then the screen has its turn. */
const portion = 500;
const nextRows = `select place, document from documents where place > ? and ${isWhole} order by place limit ${portion}`;

export const documents: DocumentStore = {
  read: (collection) =>
    on(collection, async (database) => {
      const found: StoredDocument[] = [];
      // The index knows all places as well: damage that raises no error shows in a place that is missing, or comes twice.
      let [{ missing }] = await database.getAllAsync<{ missing: number }>('select total(place) as missing from documents');
      for (let last = 0; ; ) {
        const rows = await database.getAllAsync<{ place: number; document: string }>(nextRows, last);
        for (const { place, document } of rows) {
          if (place <= last) throw damage;
          found.push(JSON.parse(document));
          missing -= place;
          last = place;
        }
        if (rows.length < portion) break;
        await new Promise<void>(nextTurn);
      }
      if (missing) throw damage;
      return found;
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
