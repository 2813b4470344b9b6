import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { FastifyInstance } from 'fastify';

/** An answer that fits into one network packet arrives no earlier when it is compressed. */
const packet = 1400;

/** Answers that the server writes itself go out compressed. Files bring their own compressed forms, or are pictures. */
export function compressAnswers(server: FastifyInstance) {
  server.addHook('onSend', async ({ headers }, reply, answer) => {
    if (typeof answer !== 'string' || answer.length < packet) return answer;
    reply.header('vary', 'accept-encoding');
    if (!String(headers['accept-encoding']).includes('gzip')) return answer;
    reply.header('content-encoding', 'gzip').removeHeader('content-length');
    return promisify(gzip)(answer);
  });
}
