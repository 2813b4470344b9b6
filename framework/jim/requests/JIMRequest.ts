import { uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { request, requestOnce, type FuncReply, type RequestDescription } from '#/framework/core/request';

export type Reply = FuncReply;
export type ReplyCallback = (reply: Reply) => void;

let token: string | undefined;

/** The chat has a session of its own. Without one the member's sign-in speaks for him. */
export const signed = <Description extends { url: string; headers?: HeadersInit }>(request: Description) =>
  token ? { ...request, headers: { ...(request.headers as object), Authorization: `Bearer ${token}` } } : request;

/** Whoever gives a callback hears of a failure there, and need not catch it as well. */
function answer(reply: Promise<Reply>, callback?: ReplyCallback) {
  if (callback) reply.then(callback, (error) => callback({ success: false, message: failureText(error) }));
  return reply;
}

/** What the chat asks over HTTP. */
export const JIMRequest = {
  setToken: (next?: string) => void (token = next),

  request: (description: RequestDescription, callback?: ReplyCallback) => answer(request(signed(description)), callback),

  get: (path: string, params?: object, callback?: ReplyCallback, options?: Partial<RequestDescription>) =>
    JIMRequest.request({ url: `${uriconfig.jim?.mainUrl}${path}`, params, ...options }, callback),

  post: (path: string, data: object = {}, callback?: ReplyCallback) =>
    JIMRequest.request({ url: `${uriconfig.jim?.mainUrl}${path}`, method: 'POST', data }, callback),

  /** For what must not happen twice when the answer gets lost. */
  postOnce: (path: string, data: object, callback?: ReplyCallback) =>
    answer(requestOnce(signed({ url: `${uriconfig.jim?.mainUrl}${path}`, method: 'POST', data })), callback),
};
