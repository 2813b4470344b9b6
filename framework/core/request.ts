import { uriconfig } from '#/framework/core/config';
import { hooks } from '#/framework/core/hooks';
import { http, HttpError, type HttpReply, type HttpRequest } from '#/framework/core/http';
import { i18n } from '#/framework/core/i18n';
import { RequestLog } from '#/framework/core/RequestLog';
import { serverClock } from '#/framework/core/serverClock';
import { UsUtils } from '#/framework/core/session';
import { guid } from '#/framework/core/values/guid';

export interface RequestDescription extends HttpRequest {
  /** The caller reports a failure itself: the message bar stays away. */
  ignoreError?: boolean;
  /** The caller asks again when the answer gets lost, so the message bar does not report that. */
  isRepeated?: boolean;
  [option: string]: any;
}

/** The project server's answer. Func units put their results beside these fields. */
export interface FuncReply {
  success?: boolean;
  /** 200 is success. */
  status?: number;
  msg?: string;
  message?: string;
  detailMsg?: string;
  dataPack?: any;
  data?: any;
  /** The request's JSON body. */
  options?: any;
  [result: string]: any;
}

/**
 * Every exchange with the project server. Completes with its answer; fails with the answer that refuses,
 * or with the transport's error, and the message bar has shown it by then.
 * To cancel, pass the `signal` of an AbortController.
 */
export function request(description: RequestDescription): Promise<FuncReply>;
export function request(url: string, description?: Omit<RequestDescription, 'url'>): Promise<FuncReply>;
export async function request(target: string | RequestDescription, options?: Omit<RequestDescription, 'url'>) {
  const description: RequestDescription = typeof target === 'string' ? { ...options, url: target } : target;
  const token = UsUtils.lgToken;
  const decorated = prepare(description);

  /** Only the project server judges the sign-in, and a late answer to an older token does not judge the new one. */
  const isOwn = isOwnAddress(description.url);
  const refuseSignIn = () => {
    if (isOwn && token === UsUtils.lgToken) hooks.signInRequired();
  };
  const reply = await http(decorated).catch((error: HttpError) => {
    RequestLog.cacheError(decorated, error);
    if (isOwn && error.status === 401) refuseSignIn();
    else if (!description.ignoreError && !error.cancelled && !(description.isRepeated && error.isLost))
      hooks.showMessage(error.reply?.data?.msg || error.message, 'error');
    throw error;
  });
  // Only the replies to posts set the clock: a browser may answer a GET with what it has kept since yesterday.
  if (isOwn && /^post$/i.test(description.method ?? '')) serverClock.hear(reply.date);
  if (description.responseType === 'arraybuffer') return reply;
  RequestLog.cacheResponse(decorated, reply.data);
  return judge(reply, description, refuseSignIn);
}

/** Asks again by itself when the answer gets lost: for what the server does once, however often it is asked. */
export async function untilAnswered(ask: (options: { isRepeated: boolean }) => Promise<FuncReply>, times = 4) {
  for (let attempt = 1; ; attempt++) {
    try {
      return await ask({ isRepeated: attempt < times });
    } catch (error) {
      if (attempt === times || !(error instanceof HttpError && error.isLost)) throw error;
      await new Promise((next) => setTimeout(next, attempt * 500));
    }
  }
}

/** The marks of requests without an answer so far, by what they ask for. */
const unheard = new Map<string, string>();

/**
 * Asks for what must happen only once, such as an order or a registration. When the answer gets lost it asks again by
 * itself. Pressing the button once more repeats the same request: the server knows it by its mark.
 */
export async function requestOnce({ data, ...description }: RequestDescription) {
  const what = JSON.stringify([description.url, data]);
  const mark = unheard.get(what) ?? guid();
  unheard.set(what, mark);
  try {
    const reply = await untilAnswered((options) => request({ ...description, ...options, data: { ...(data as object), mark } }));
    unheard.delete(what);
    return reply;
  } catch (error) {
    if (!(error instanceof HttpError && error.isLost)) unheard.delete(what);
    throw error;
  }
}

function prepare(description: RequestDescription) {
  try {
    const decorated = decorate(description);
    RequestLog.cacheHeader(decorated);
    return decorated;
  } catch (error) {
    console.warn('The request could not be prepared', error);
    RequestLog.cacheError(error as Error);
    throw error;
  }
}

/** Adds what the project server wants to know: who asks, for which project, in which language. */
export function decorate<Description extends HttpRequest>(description: Description) {
  const { url } = description;
  const headers = new Headers(description.headers);
  // The token is a secret between the member and the project server.
  if (UsUtils.lgToken && isOwnAddress(url)) {
    if (!headers.has('Authorization')) headers.set('Authorization', `Bearer ${UsUtils.lgToken}`);
    headers.set('token', UsUtils.lgToken);
  }
  const query = `pn=${uriconfig.projectName}&locale=${i18n.locale}`;
  return { ...description, headers, url: `${url}${url.includes('?') ? '&' : '?'}${query}` };
}

function isOwnAddress(url: string) {
  try {
    return new URL(url).origin === new URL(uriconfig.serverUrl).origin;
  } catch {
    return false;
  }
}

function judge({ status, data: body }: HttpReply, description: RequestDescription, refuseSignIn: () => void) {
  if (body?.type === 'application/octet-stream') return body;
  const reply: FuncReply = body && typeof body === 'object' ? body : { data: body };
  if (reply.status) reply.status = parseInt(String(reply.status), 10);
  if (reply.success === true) return reply;

  const sent = sentRecord(description.data);
  if (status === 200 && reply.status === 200) {
    reply.dataPack ||= reply.data;
    reply.options = sent;
    return reply;
  }
  const msg = reply.msg || reply.message || 'Error';
  // Exports are marked so: a refusal shows its bare message and never leads to the login page.
  const isExport = sent?.__isIntercept === false;
  if (isExport) reply.options = sent;
  if (!description.ignoreError) hooks.showMessage(isExport ? msg : { msg, detail: reply.detailMsg }, 'error');
  if (!isExport && (reply.status === 401 || reply.data?.status === 401)) refuseSignIn();
  throw reply;
}

/** The JSON body as the server read it. */
function sentRecord(data: unknown) {
  try {
    return JSON.parse(typeof data === 'string' ? data : JSON.stringify(data));
  } catch {
    return undefined;
  }
}
