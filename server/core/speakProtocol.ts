import type { FastifyInstance } from 'fastify';
import { Refusal } from './refusal';

/** How bodies come in and errors go out. Every reply is a record with `success`, `status` and, if need be, `msg`. */
export function speakProtocol(server: FastifyInstance) {
  server.removeContentTypeParser('application/json');
  server.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, text, done) => {
    try {
      done(null, text ? JSON.parse(text as string) : {});
    } catch {
      done(new Refusal('请求格式有误'));
    }
  });
  server.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_request, text, done) =>
    done(null, Object.fromEntries(new URLSearchParams(text as string))));

  server.setErrorHandler((error: any, { method, url }, reply) => {
    if (error instanceof Refusal) return reply.send({ success: false, status: 500, msg: error.message, ...error.more });
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(method, url.split('?')[0], error);
    return reply.code(status).send({ success: false, status, msg: status < 500 ? error.message : '服务器出错了' });
  });
  server.setNotFoundHandler((_request, reply) => reply.code(404).send({ success: false, status: 404, msg: '地址不存在' }));
}
