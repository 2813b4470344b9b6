import { existsSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import files from '@fastify/static';
import type { FastifyInstance } from 'fastify';

/** Only the app's own pages may show it in a frame: another site could lay it under its own buttons. */
const ownFramesOnly = { 'content-security-policy': "frame-ancestors 'self'" };

/** Files named by the digest of their content never change, and are kept for good. */
const hasDigest = /[-.][0-9a-f]{32}\.\w+(\.br|\.gz)?$/;
const keptForGood = { 'cache-control': 'public, max-age=31536000, immutable' };

/** The app's addresses: its start, and a page that members send to friends. The app itself reads which page it is. */
const addresses = ['/', '/render/:tenant/pelv/H5/:page/index.html'];

/** The built app. In test mode its page says so before any script runs. */
export async function serveApp(server: FastifyInstance, folder: string, test: boolean) {
  const index = join(folder, 'index.html');
  await server.register(files, {
    root: resolve(folder), index: false, decorateReply: false, preCompressed: true,
    setHeaders: (reply, path) => reply.headers({ ...ownFramesOnly, ...(hasDigest.test(path) && keptForGood) }),
  });

  for (const address of addresses) {
    server.get(address, (_request, reply) => {
      if (!existsSync(index)) return reply.code(404).type('text/plain; charset=utf-8').send('应用尚未构建');
      const page = readFileSync(index, 'utf8');
      const marked = test ? page.replace(/<head[^>]*>/, '$&<script>window.TEST = true</script>') : page;
      return reply.type('text/html; charset=utf-8').headers({ 'cache-control': 'no-cache', ...ownFramesOnly }).send(marked);
    });
  }
}
