import { uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { request, requestOnce, type FuncReply, type RequestDescription } from '#/framework/core/request';

export type Reply = FuncReply;
export type ReplyCallback = (reply: Reply) => void;

let token: string | undefined;

/** Signs a request with the chat's own session. Without one the app's sign-in goes along. */
export const signed = <Description extends { url: string; headers?: HeadersInit }>(request: Description) =>
  token ? { ...request, headers: { ...(request.headers as object), Authorization: `Bearer ${token}` } } : request;

/** A caller with a callback hears of a failure there, and need not catch it as well. */
function answer(reply: Promise<Reply>, callback?: ReplyCallback) {
  if (callback) reply.then(callback, (error) => callback({ success: false, message: failureText(error) }));
  return reply;
}

/** Asks the chat server. Fails where none is configured. */
async function ask(path: string, description: Omit<RequestDescription, 'url'>, send = request as typeof requestOnce) {
  const server = uriconfig.jim?.mainUrl;
  if (!server) throw new Error('聊天功能暂未开通');
  return send(signed({ url: `${server}${path}`, ...description }));
}

/** What the chat asks over HTTP. */
export const JIMRequest = {
  setToken: (next?: string) => void (token = next),

  request: (description: RequestDescription, callback?: ReplyCallback) => answer(request(signed(description)), callback),

  get: (path: string, params?: object, callback?: ReplyCallback, options?: Partial<RequestDescription>) =>
    answer(ask(path, { params, ...options }), callback),

  post: (path: string, data: object = {}, callback?: ReplyCallback) => answer(ask(path, { method: 'POST', data }), callback),

  /** Asks for something that must not happen twice when the answer gets lost. */
  postOnce: (path: string, data: object, callback?: ReplyCallback) =>
    answer(ask(path, { method: 'POST', data }, requestOnce), callback),
};
