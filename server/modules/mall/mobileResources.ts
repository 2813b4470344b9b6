import { createReadStream } from 'node:fs';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';

/** Pictures that the back office has set for the phones. */
const pictures: Record<string, string> = {
  'guangao.gif': 'server/sample/pictures/splash.webp', // For the advertisement page. It need not be a GIF.
  'emptybg.png': 'app/resource/emptybg.png',
  // The others are for the cards that members share.
  'logo.png': 'app/resource/logo.png',
  'shop_share.png': 'app/resource/shop_share.png',
  'WoDe/share_wexi.png': 'app/resource/share_wexi.png',
};

export function routes(server: FastifyInstance) {
  for (const [name, file] of Object.entries(pictures)) {
    server.get(`/render/:tenant/pelv/setting/mobile/resource/${name}`, (_request, reply) =>
      reply.type(file.endsWith('.webp') ? 'image/webp' : 'image/png')
        .send(createReadStream(join(import.meta.dirname, '../../..', file))));
  }
}
