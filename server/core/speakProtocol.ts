import type { FastifyInstance, FastifyRequest } from 'fastify';
import { badInput, isRecord } from './input';
import { limits } from './limits';
import { parseJson, Refusal } from './refusal';
import { bodyTurn, turn } from './turns';

/** How bodies come in and errors go out. Every reply is a record with `success`, `status` and, if need be, `msg`. */
export function speakProtocol(server: FastifyInstance) {
  server.addHook('preParsing', async (request, reply, body) => {
    const { 'content-length': length = 0, 'content-type': type = '', 'transfer-encoding': isUnmeasured } = request.headers;
    // Uploads need no turn: they go to the disk as they come, and fill no memory.
    const isLarge = (isUnmeasured || Number(length) > limits.smallBody) && !type.startsWith('multipart/');
    if (isLarge) await bodyTurn(request, reply);
    return body;
  });
  server.removeAllContentTypeParsers();
  const read = (type: string, parse: (text: string) => object) =>
    server.addContentTypeParser(type, { parseAs: 'string' }, async (request: FastifyRequest, text: string) => {
      await turn(request);
      return parse(text);
    });
  read('application/json', (text) => {
    const body = text ? parseJson(text) : {};
    if (!isRecord(body)) throw badInput();
    return body;
  });
  read('application/x-www-form-urlencoded', (text) => Object.fromEntries(new URLSearchParams(text)));

  server.setErrorHandler((error: any, { method, url }, reply) => {
    if (error instanceof Refusal) return reply.send({ success: false, status: 500, msg: error.message, ...error.more });
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(method, url.split('?')[0], error);
    const msg = status === 413 ? '提交的内容过大' : status < 500 ? badInput().message : '服务器出错了';
    return reply.code(status).send({ success: false, status, msg });
  });
  server.setNotFoundHandler((_request, reply) => reply.code(404).send({ success: false, status: 404, msg: '地址不存在' }));
}
