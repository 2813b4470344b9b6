import { files } from '#/platform/files';

export type StoredDocument = Record<string, any> & { _id: string | number };
export type Documents = Map<StoredDocument['_id'], StoredDocument>;

/** What a document has become, or null when it is gone. */
export type Change = [id: StoredDocument['_id'], document: StoredDocument | null];

export function change(documents: Documents, changes: Change[]): Documents {
  for (const [id, document] of changes) {
    if (document) documents.set(id, document);
    else documents.delete(id);
  }
  return documents;
}

/** So many changes are collected in a file of their own before the whole collection is written anew. */
const limit = 200;

/** A collection on disk: all documents of some moment, and in a second file what has changed since. */
export class CollectionFile {
  private readonly path: string;
  /** How often the whole collection was written. Changes to an earlier edition are left over from a crash, and void. */
  private edition = 0;
  private changes: Change[] = [];

  constructor(name: string) {
    this.path = `${files.documentPath}/documents/${encodeURIComponent(name)}`;
  }

  async read(): Promise<Documents> {
    const [edition, documents] = (await read<[number, StoredDocument[]]>(`${this.path}.json`)) ?? [0, []];
    const [base, changes] = (await read<[number, Change[]]>(`${this.path}.changes.json`)) ?? [0, []];
    this.edition = edition;
    this.changes = base === edition ? changes : [];
    return change(new Map(documents.map((document) => [document._id, document])), this.changes);
  }

  /** `documents` are those before the changes. */
  async write(documents: Documents, changes: Change[]) {
    // Of each document the last one counts.
    const all = [...new Map([...this.changes, ...changes])];
    if (all.length <= limit) {
      await replace(`${this.path}.changes.json`, [this.edition, all]);
      this.changes = all;
    } else {
      const next = change(new Map(documents), changes);
      await replace(`${this.path}.json`, [this.edition + 1, [...next.values()]]);
      this.edition += 1;
      this.changes = [];
    }
  }
}

async function read<Content>(path: string): Promise<Content | undefined> {
  if (!(await files.exists(path))) {
    if (!(await files.exists(`${path}.new`))) return undefined;
    await files.move(`${path}.new`, path);
  }
  const text = await files.readText(path);
  try {
    return JSON.parse(text);
  } catch {
    // Set aside and not written over: someone may still want what is in it.
    await files.move(path, `${path}.damaged`);
    return undefined;
  }
}

/**
 * Written beside the old file first, so that a crash leaves one of the two whole. A phone removes the old one before it moves
 * the new one to its place: where only that is left, it counts.
 */
async function replace(path: string, content: unknown) {
  await files.writeText(`${path}.new`, JSON.stringify(content));
  await files.move(`${path}.new`, path);
}
