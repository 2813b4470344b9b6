import { randomUUID } from 'node:crypto';
import { createWriteStream, mkdirSync, rmSync, statSync } from 'node:fs';
import { open } from 'node:fs/promises';
import { dirname, extname, join, resolve } from 'node:path';
import { pipeline } from 'node:stream/promises';
import multipart from '@fastify/multipart';
import files from '@fastify/static';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { Call } from './call';
import { dailyUploads } from './dailyUploads';
import { badInput } from './input';
import { limits } from './limits';
import { refuse, signInFirst } from './refusal';
import { inWidth, smallerOnes } from './smallerPictures';

const serverFolder = resolve(import.meta.dirname, '..');

/** Members' files are strangers' files: a page among them must not run as a page of this origin. */
const harmless = {
  'x-content-type-options': 'nosniff',
  'content-security-policy': "sandbox; default-src 'none'; img-src 'self'; media-src 'self'; style-src 'unsafe-inline'",
};

/** What members send never changes: another file has another name. */
const keptForGood = { maxAge: '1y', immutable: true };

/** Takes and sends files, for modules that have some of their own. */
export interface Files {
  /** Keeps what the member sends: all of it or nothing. The `key` stands for the file where its name must not be known. */
  take(request: FastifyRequest, call: Call, isPublic?: boolean): Promise<{ key: string; path: string; name: string; size: number }[]>;
  /** Sends the picture, film or recording of a row. Without a row it answers that there is no file. */
  show(reply: FastifyReply, file: any, width?: string): Promise<FastifyReply>;
}

/**
 * Whether a file may be a drawing, by its beginning: a tag is its first sign, in any encoding, or it is zipped. A small one can
 * keep a phone busy for good. Phones go by the content, whatever the name says, and skip all control signs before the tag.
 * Films begin with the length of their first part, which may look the same, and then its name.
 */
async function isDrawing(place: string) {
  const file = await open(place);
  const { buffer, bytesRead } = await file.read(Buffer.alloc(4096)).finally(() => file.close());
  const start = buffer.toString('latin1', 0, bytesRead);
  return /^(\x1f\x8b|[\0- \xef\xbb\xbf\xfe\xff]*(<|$))/.test(start) && !/^\0(?!<\0)[^]{3}[a-z]{4}/.test(start);
}

const sizedIn = (folder: string) => join(folder, 'sized');

/** Removes the files that a text such as "a.png;120;2027-01/x.png;image/png|…" names, as far as the member has sent them. */
export function removeFiles(call: Call, text: string) {
  const { uploads: folder = '' } = call.circumstances;
  const gone = call.rows('delete from file where owner = :member and instr(:text, path) returning path', { text });
  call.afterwards(() => {
    for (const { path } of gone) {
      for (const place of [join(folder, path), ...smallerOnes(sizedIn(folder), path)]) rmSync(place, { force: true });
    }
  });
}

/** Uploads, downloads and previews. `folder` takes the uploads. */
export async function serveFiles(
  server: FastifyInstance,
  folder: string,
  callOf: (request: FastifyRequest) => Call,
): Promise<Files> {
  mkdirSync(folder, { recursive: true });
  const sized = sizedIn(folder);
  await server.register(files, {
    root: folder,
    serve: false,
    // A stranger's page must not stand at our address, where it would pass for one of ours.
    setHeaders(reply) {
      if (/\b(html|xml)/.test(String(reply.getHeader('content-type')))) reply.type('text/plain; charset=utf-8');
    },
  });
  await server.register(multipart, { limits: { fileSize: limits.file, files: 20, fields: 20, fieldSize: limits.text } });

  const beginUpload = dailyUploads();
  const take: Files['take'] = async (request, call, isPublic = false) => {
    if (!call.member) throw signInFirst();
    if (!/^multipart.*boundary=/i.test(request.headers['content-type'] ?? '')) throw badInput();
    const upload = beginUpload(call);
    let isKept = false;
    const arrived: { path: string; name: string; type: string; size: number }[] = [];
    const begun: string[] = [];
    try {
      for await (const { filename: name, mimetype: type, file } of request.files()) {
        // Nobody can guess the name, and it holds nothing that an address or an attachment text would trip over.
        const extension = /^\.[a-z0-9]{1,8}$/.exec(extname(name).toLowerCase())?.[0] ?? '';
        const path = `${call.now.slice(0, 7)}/${randomUUID()}${extension}`;
        const target = join(folder, path);
        mkdirSync(dirname(target), { recursive: true });
        begun.push(target);
        await pipeline(file, upload.count, createWriteStream(target));
        if (file.truncated) throw refuse('文件过大');
        arrived.push({ path, name, type, size: statSync(target).size });
      }
      if (!arrived.length) throw refuse('没有文件');
      const kept = call.transaction(() =>
        arrived.map((file) => ({ ...file, key: call.insert('file', { ...file, is_public: isPublic }) })));
      isKept = true;
      return kept;
    } catch (error) {
      // Files of a broken upload go, since nobody knows their names.
      for (const target of begun) rmSync(target, { force: true });
      // The rest is read and dropped: phones hear an answer only once they have sent everything.
      request.raw.unpipe().resume();
      throw error;
    } finally {
      upload.end(isKept);
    }
  };

  /** The library cares for byte ranges and dates, and for how long a file may be kept, unless the module has said that. */
  const send = async (reply: FastifyReply, file: any, width?: string) => {
    if (!file) return reply.code(404).send({ success: false, status: 404, msg: '文件不存在' });
    reply.headers(harmless);
    const [place, root, usual] = file.stored ? [file.stored, serverFolder, { maxAge: '1d' }] : [file.path, folder, keptForGood];
    const smaller = await inWidth(join(root, place), width, sized, file.path);
    // When the smaller picture is late, the picture itself goes out. Phones must not keep it in the smaller one's place.
    if (smaller.isLate) reply.header('cache-control', 'no-store');
    const caching = reply.hasHeader('cache-control') ? { cacheControl: false } : usual;
    return smaller.place ? reply.sendFile(smaller.place, sized, caching) : reply.sendFile(place, root, caching);
  };

  const show: Files['show'] = async (reply, file, width) => {
    const isRefused = file && !file.stored && (await isDrawing(join(folder, file.path)).catch(() => true));
    return send(reply, isRefused ? undefined : file, width);
  };

  const upload = (isPublic: boolean) => async (request: FastifyRequest) => {
    const arrived = await take(request, callOf(request), isPublic);
    return { success: true, status: 200, dataPack: arrived.map(({ path, name, size }) => ({ oname: name, nname: path, size })) };
  };
  server.post('/file/upload', upload(false));
  server.post('/file/public/upload', upload(true));

  /** To know a file's name is the permission to read it: phones ask for pictures without the headers of a sign-in. */
  const named = (request: FastifyRequest, name = '', condition: string) =>
    callOf(request).row(`select * from file where path = :path and ${condition}`, { path: name.replace(/^\/+/, '') });
  type Asked = { Querystring: { path?: string; relativePath?: string; width?: string } };
  for (const [area, condition] of [['/file', '1'], ['/file/public', 'is_public']]) {
    server.get<Asked>(`${area}/download`, (request, reply) => send(reply, named(request, request.query.path, condition)));
    server.get<Asked>(`${area}/static/preview`, (request, reply) =>
      show(reply, named(request, request.query.relativePath, condition), request.query.width));
  }
  return { take, show };
}
