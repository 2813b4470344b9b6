import { randomUUID } from 'node:crypto';
import { createWriteStream, mkdirSync, statSync, unlinkSync } from 'node:fs';
import { dirname, extname, join, resolve } from 'node:path';
import { pipeline } from 'node:stream/promises';
import multipart from '@fastify/multipart';
import files from '@fastify/static';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { Call } from './call';
import { signInFirst } from './refusal';

const serverFolder = resolve(import.meta.dirname, '..');

/** Members' files are strangers' files: a page among them must not run as a page of this origin. */
const harmless = {
  'x-content-type-options': 'nosniff',
  'content-security-policy': "sandbox; default-src 'none'; img-src 'self'; media-src 'self'; style-src 'unsafe-inline'",
};

/** Uploads, downloads and previews. `folder` takes the uploads. */
export async function serveFiles(server: FastifyInstance, folder: string, callOf: (request: FastifyRequest) => Call) {
  mkdirSync(folder, { recursive: true });
  await server.register(files, { root: folder, serve: false });
  await server.register(multipart, { limits: { fileSize: 200 * 1024 * 1024 } });

  const upload = (isPublic: boolean) => async (request: FastifyRequest) => {
    const call = callOf(request);
    if (!call.member) throw signInFirst();
    const dataPack = [];
    for await (const part of request.files()) {
      // Nobody can guess the name, and it holds nothing that an address or an attachment text would trip over.
      const extension = /^\.[a-z0-9]{1,8}$/.exec(extname(part.filename).toLowerCase())?.[0] ?? '';
      const path = `${call.now.slice(0, 7)}/${randomUUID()}${extension}`;
      const target = join(folder, path);
      mkdirSync(dirname(target), { recursive: true });
      await pipeline(part.file, createWriteStream(target));
      if (part.file.truncated) {
        unlinkSync(target);
        return { success: false, status: 500, msg: '文件过大' };
      }
      const { size } = statSync(target);
      call.insert('file', { path, name: part.filename, size, type: part.mimetype, is_public: isPublic });
      dataPack.push({ oname: part.filename, nname: path, size });
    }
    return dataPack.length ? { success: true, status: 200, dataPack } : { success: false, status: 500, msg: '没有文件' };
  };

  /** The name is the permission: these work without headers. Byte ranges and dates are the library's. */
  const send = (request: FastifyRequest, reply: FastifyReply, name = '', condition = '1') => {
    const path = name.replace(/^\/+/, '');
    const file = callOf(request).row(`select * from file where path = :path and ${condition}`, { path });
    if (!file) return reply.code(404).send({ success: false, status: 404, msg: '文件不存在' });
    reply.headers(harmless);
    return file.stored ? reply.sendFile(file.stored, serverFolder) : reply.sendFile(file.path, folder);
  };

  server.post('/file/upload', upload(false));
  server.post('/file/public/upload', upload(true));
  type Asked = { Querystring: { path?: string; relativePath?: string } };
  for (const [area, condition] of [['/file', '1'], ['/file/public', 'is_public']]) {
    server.get<Asked>(`${area}/download`, (request, reply) => send(request, reply, request.query.path, condition));
    server.get<Asked>(`${area}/static/preview`, (request, reply) =>
      send(request, reply, request.query.relativePath, condition));
  }
}
