import type * as phone from './documents';
import { files } from './files';
import { KeptMap } from './KeptMap.web';

/** The browser's database sorts by id: each document is kept with its place. */
type Row = [place: number, document: phone.StoredDocument];

const collections = new Map<string, KeptMap<Row, phone.StoredDocument['_id']>>();
const prefix = 'documents/';
let lastPlace = 0;

async function rowsOf(collection: string) {
  const rows = collections.get(collection) ?? new KeptMap(prefix + collection);
  collections.set(collection, rows);
  await rows.ready;
  if (!rows.failure) return rows;
  // Whoever brings a document must not take it for kept. The next one who asks tries again.
  collections.delete(collection);
  throw rows.failure;
}

export const documents: phone.DocumentStore = {
  async read(collection) {
    // Documents name files, and whoever shows them asks for the addresses at once: by now all files are known.
    await files.exists(files.documentPath);
    const rows = [...(await rowsOf(collection)).values.values()].sort(([place], [other]) => place - other);
    lastPlace = Math.max(lastPlace, rows.at(-1)?.[0] ?? 0);
    return rows.map(([, document]) => document);
  },

  async write(collection, documents) {
    const rows = await rowsOf(collection);
    const placeOf = (id: phone.StoredDocument['_id']) => rows.values.get(id)?.[0] ?? (lastPlace += 1);
    await rows.write(...documents.map((document): [typeof document._id, Row] => [document._id, [placeOf(document._id), document]]));
  },

  async remove(collection, documents) {
    await (await rowsOf(collection)).write(...documents.map(({ _id }): [typeof _id, undefined] => [_id, undefined]));
  },

  async forget(ending) {
    const databases = await indexedDB.databases();
    for (const { name } of databases)
      if (name?.startsWith(prefix) && name.endsWith(ending)) await (await rowsOf(name.slice(prefix.length))).clear();
  },
};
