import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from '#/server/core/call';
import type { Files } from '#/server/core/serveFiles';

/** The file of a key, for those who may read it. */
const fileOf = (call: Call, key: string) =>
  call.row(`select it.* from file it join chat_file reader on reader.file = it.path
    where it.guid = :key and reader.owner = :member`, { key });

/** Lets the readers of a message read its file, if its sender may read it himself. Answers the file's size. */
export function share(call: Call, key: string, members: string[]): number | undefined {
  const { path: file, size } = fileOf(call, key) ?? {};
  if (!file) return undefined;
  const readers = new Set(call.rows('select owner from chat_file where file = :file', { file }).map(({ owner }) => owner));
  for (const owner of members) if (!readers.has(owner)) call.insert('chat_file', { file, owner });
  return size;
}

/** Files that members send each other. A key opens its file only for those who may read it. */
export function routes(server: FastifyInstance, callOf: (request: FastifyRequest) => Call, files: Files) {
  server.post('/im/file/upload', async (request) => {
    const call = callOf(request);
    const [{ path, key }] = await files.take(request, call);
    call.insert('chat_file', { file: path });
    return { success: true, status: 200, data: { key } };
  });

  server.get<{ Params: { key: string } }>('/im/file/download/:key', (request, reply) =>
    files.show(reply.header('cache-control', 'private, no-store'), fileOf(callOf(request), request.params.key)));
}
