/*
 * Checks how files are written, moved, removed, downloaded and uploaded, with a local HTTP server
 * whose path picks the kind of answer. The server starts once before the tests, and `address` is
 * known only from then on. The mock of expo-file-system serves the one test that loads the phone's
 * code by its own path; `parts` records there which partial files exist.
 */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { files } from './files';

/** What the phone has begun to write. */
const parts = new Set<string>();

// As on Android: a download that is stopped between two bytes never settles.
vi.mock('expo-file-system', () => {
  class File {
    parentDirectory = { create() {} };
    constructor(readonly uri: string) {}
    static createDownloadTask = (_url: string, { uri }: File) => ({
      // The part counts as begun as soon as this is called, and the signal is ignored, so only the
      // race inside `download` can end the wait.
      downloadAsync: () => new Promise(() => void parts.add(uri)),
    });
    get exists() {
      return parts.has(this.uri);
    }
    delete = () => void parts.delete(this.uri);
  }
  return { File, Directory: File, Paths: { document: new File('/files'), cache: new File('/cache') } };
});

let server: Server;
let address: string;

beforeAll(async () => {
  server = createServer(async (request, response) => {
    if (request.url === '/whole') return response.end(Buffer.alloc(300_000, 'x'));
    if (request.url === '/refused') return response.writeHead(404).end('{"success":false}');
    // Announces 9 bytes, sends 4 and never ends, so only the timeout can stop this download.
    if (request.url === '/silent') return response.writeHead(200, { 'content-length': 9 }).write('half');
    const parts: Buffer[] = [];
    for await (const part of request) parts.push(part);
    // Any other request gets its own body back, which lets the upload test read the form that was
    // sent.
    response.writeHead(403).end(Buffer.concat(parts));
  });
  // Port 0 asks the system for a free port, so the address can be built only after this.
  await new Promise<void>((resolve) => server.listen(0, resolve));
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  // An answer that never ends would otherwise keep `close` waiting.
  server.closeAllConnections();
  server.close();
});

test('writing makes the folders above, and removing one takes all that is in it', async () => {
  const folder = `${files.downloadPath}/temporary`;
  await files.writeText(`${folder}/u1/记录 100%.txt`, '你好');
  // These are the bytes 00 and FF, which are not valid UTF-8: a detour through text would change
  // them.
  await files.writeBase64(`${folder}/u2/b`, 'AP8=');

  expect(await files.list(folder)).toEqual(['u1', 'u2']);
  // "%.t" cannot be decoded, so `plainPath` has to fall back to the path as it stands.
  expect(await files.readText(`file://${folder}/u1/记录 100%.txt`)).toBe('你好');
  expect(await files.readBase64(`${folder}/u2/b`)).toBe('AP8=');
  expect(await files.stat(folder)).toMatchObject({ type: 'directory', filename: 'temporary' });

  await files.remove(`${folder}/u1`);
  expect(await files.exists(`${folder}/u1/记录 100%.txt`)).toBe(false);
  expect(await files.exists(`${folder}/u2/b`)).toBe(true);
  await expect(files.remove(`${folder}/u1`)).rejects.toThrow('There is no file');
});

test('a moved file replaces the one in its way', async () => {
  await files.writeText('/cache/new', 'new');
  await files.writeText('/cache/old', 'old');
  await files.move('/cache/new', '/cache/old');
  expect(await files.readText('/cache/old')).toBe('new');
  expect(await files.exists('/cache/new')).toBe(false);
});

test('a download stands under its name only when all of it has arrived', async () => {
  const to = `${files.downloadPath}/app.apk`;
  await expect(files.download({ url: `${address}/refused`, to })).rejects.toThrow('404');
  await expect(files.download({ url: `${address}/silent`, to, timeout: 50 })).rejects.toThrow('no data for 0.05 s');
  expect(await files.exists(to)).toBe(false);

  await files.download({ url: `${address}/whole`, to });
  expect(await files.size(to)).toBe(300_000);
});

test('a phone gives up a download that is stopped while it arrives', async () => {
  const { files: onPhone } = await vi.importActual<typeof import('./files')>('./files.ts?phone');
  const stop = new AbortController();
  const download = onPhone.download({ url: 'https://mall.example/a.pdf', to: '/a.pdf', signal: stop.signal });
  const given = expect(download).rejects.toThrow('The download was cancelled');
  // No await comes before this: `download` must reach `downloadAsync` in the same turn.
  expect(parts.size).toBe(1);
  stop.abort();
  await given;
  expect(parts.size).toBe(0);
});

test('an upload names each file and answers a refusal as it came', async () => {
  await files.writeText('/cache/图.txt', 'one');
  const paths = ['/cache/图.txt', { path: '/cache/图.txt', name: 'b.txt' }];
  const { status, text } = await files.upload({ url: address, field: 'files', paths, fields: { note: 'n' } });
  expect(status).toBe(403);
  // The name must arrive as plain UTF-8, not in percent code.
  expect(text).toContain('name="files"; filename="图.txt"');
  expect(text).toContain('name="files"; filename="b.txt"');
  expect(text).toContain('name="note"');
});
