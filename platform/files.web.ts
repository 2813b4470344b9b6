/*
 * Keeps a tree of files for the browser in one KeptMap from cleaned path to entry, where an entry
 * without data is a folder. Lookups by path go through find, which throws for what is missing, and
 * read, which also refuses folders. Changes go through write, which adds missing parent folders
 * and withdraws the object addresses of changed paths. Downloads are collected in memory and
 * stored once complete, and uploads read their files from the same store.
 */
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import type * as phone from './files';
import { fileName, plainPath, postForm, uniqueMark, watchDownload } from './fileTransfer';
import { KeptMap } from './KeptMap.web';
import { standIn } from './standIns';

interface Entry {
  /** Absent for a folder. */
  data?: Blob;
  changed: number;
}

const entries = new KeptMap<Entry>('files');
/**
 * Object addresses by cleaned path: url makes them, and write revokes them when the content
 * changes.
 */
const addresses = new Map<string, string>();
/**
 * These folders exist even when nothing has been stored for them; find answers for them with a
 * change time of 0.
 */
const roots = ['/files', '/files/download', '/cache'];

const clean = (path: string) => plainPath(path).replace(/\/+$/, '');
const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

async function find(path: string): Promise<Entry> {
  const entry = (await entries.get(clean(path))) ?? (roots.includes(clean(path)) && { changed: 0 });
  if (!entry) throw new Error(`There is no file ${path}`);
  return entry;
}

async function read(path: string): Promise<Blob> {
  const { data } = await find(path);
  if (!data) throw new Error(`${path} is a folder`);
  return data;
}

/** Writes entries with the folders above them; one without content is removed. */
async function write(...changes: [path: string, entry: Entry | undefined][]) {
  // The loop below looks into entries.values without waiting, so the stored entries must be there
  // first.
  await entries.ready;
  // Goes over a copy, because the loop itself appends folders to changes.
  for (const [path, entry] of [...changes]) {
    // Climbs until a stored folder or the top: '/cache/a/b.txt' adds '/cache/a', then '/cache',
    // and ends at the empty path. Removals add no folders.
    for (let folder = folderOf(path); entry && folder && !entries.values.has(folder); folder = folderOf(folder)) {
      changes.push([folder, { changed: entry.changed }]);
    }
  }
  await entries.write(...changes);
  for (const [path] of changes) {
    // An address stays bound to the Blob it was made from, so a later url call has to make a new
    // one.
    URL.revokeObjectURL(addresses.get(path) ?? '');
    addresses.delete(path);
  }
}

const writeData = (path: string, data: Blob) => write([clean(path), { data, changed: Date.now() }]);
const bytes = async (path: string) => new Uint8Array(await (await read(path)).arrayBuffer());

/** Leaves out the headers that the browser sets itself: its own name, and the type of a form with its boundary. */
const allowed = (headers: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => !/^(user-agent|content-type)$/i.test(name)));

/** Whether a window may show the file. Whatever can hold scripts would run as part of the app, and is saved instead. */
const isHarmless = (type: string) => /^(image\/(?!svg)|audio\/|video\/|text\/plain|application\/pdf)/.test(type);

function show(name: string, data: Blob, mimeType: string) {
  const link = document.createElement('a');
  // Without the last words a browser shows Chinese texts as Latin ones.
  link.href = URL.createObjectURL(new Blob([data], { type: `${mimeType};charset=utf-8` }));
  if (isHarmless(mimeType)) link.target = '_blank';
  else link.download = name;
  link.click();
  // The click returns before the browser has loaded the address, so it stays valid for a minute.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

export const files: typeof phone.files = {
  documentPath: '/files',
  downloadPath: '/files/download',
  cachePath: '/cache',

  exists: (path) => find(path).then(() => true, () => false),

  async stat(path) {
    const { data, changed } = await find(path);
    const type = data ? 'file' : 'directory';
    return { size: data?.size ?? 0, lastModified: changed, filename: fileName(clean(path)), type };
  },

  size: async (path) => (await files.stat(path)).size,
  md5: async (path) => bytesToHex(md5(await bytes(path))),
  readText: async (path) => (await read(path)).text(),
  // Goes byte by byte, since btoa takes only characters up to 255 and spreading a large file into
  // one call could exceed the argument limit.
  readBase64: async (path) => btoa((await bytes(path)).reduce((text, byte) => text + String.fromCharCode(byte), '')),
  writeText: (path, text) => writeData(path, new Blob([text])),
  writeBase64: async (path, data) =>
    writeData(path, new Blob([Uint8Array.from(atob(data), (character) => character.charCodeAt(0))])),

  async remove(path) {
    await find(path);
    // The slash on both sides keeps neighbours apart: removing '/cache/a' takes '/cache/a/b'
    // along, but not '/cache/ab'.
    const paths = (await entries.keys()).filter((other) => `${other}/`.startsWith(`${clean(path)}/`));
    await write(...paths.map((gone): [string, undefined] => [gone, undefined]));
  },

  async move(from, to) {
    const data = await read(from);
    // With equal paths one write would both remove and store the same key, so nothing is done
    // then.
    if (clean(from) !== clean(to)) await write([clean(from), undefined], [clean(to), { data, changed: Date.now() }]);
  },

  copy: async (from, to) => writeData(to, await read(from)),

  async makeDirectory(path) {
    if (!(await files.exists(path))) await write([clean(path), { changed: Date.now() }]);
  },

  async list(path) {
    await find(path);
    // Roots may be stored as well, and the Set keeps them from being listed twice.
    const paths = [...new Set([...roots, ...entries.values.keys()])];
    return paths.filter((other) => folderOf(other) === clean(path)).map(fileName);
  },

  async adopt(data, name) {
    // The mark is a folder of its own, so the file keeps its given name as the last part of the
    // path.
    const path = `/cache/adopted/${uniqueMark()}/${name}`;
    await writeData(path, data);
    return path;
  },

  async download({ url, headers, to, ...watched }) {
    const watch = watchDownload(watched);
    try {
      const response = await fetch(url, { headers: allowed(headers), signal: watch.signal });
      if (!response.ok) throw new Error(`the server answered ${response.status}`);
      // A missing header gives 0, which switches off the completeness check below. With 1000
      // announced and 600 received, the download fails.
      const expected = Number(response.headers.get('content-length'));
      const type = response.headers.get('content-type') ?? '';
      const parts: Uint8Array<ArrayBuffer>[] = [];
      let received = 0;
      const reader = response.body?.getReader();
      // Ends when a part has no value, which is also the case at once for a response without a
      // body.
      for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
        parts.push(part.value);
        received += part.value.length;
        watch.received(received, expected);
      }
      if (received < expected) throw new Error('the file is incomplete');
      // Nothing is written before this point, so a failed download leaves an earlier file at that
      // path as it was.
      await writeData(to, new Blob(parts, { type }));
    } catch (error) {
      throw watch.failure(error);
    } finally {
      watch.end();
    }
  },

  async upload({ field, paths, fields = {}, headers, ...request }) {
    const form = new FormData();
    for (const [name, value] of Object.entries(fields)) form.append(name, value);
    // The files are read before anything is sent, so a missing one fails the whole upload.
    for (const file of paths) {
      const { path, name } = typeof file === 'string' ? { path: file, name: fileName(clean(file)) } : file;
      form.append(field, new Blob([await read(path)], { type: 'application/octet-stream' }), name);
    }
    return postForm({ ...request, headers: allowed(headers), form });
  },

  open: (path, mimeType) =>
    standIn('files.open', [path, mimeType], async () => show(fileName(clean(path)), await read(path), mimeType)),

  url(path) {
    // Has to answer at once, so it looks only at the entries in memory; a folder or an unknown
    // path comes back unchanged.
    const data = entries.values.get(clean(path))?.data;
    if (!data) return path;
    const address = addresses.get(clean(path)) ?? URL.createObjectURL(data);
    addresses.set(clean(path), address);
    return address;
  },
};
