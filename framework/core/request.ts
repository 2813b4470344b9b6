import { uriconfig } from '#/framework/core/config';
import { hooks } from '#/framework/core/hooks';
import { http, type HttpError, type HttpReply, type HttpRequest } from '#/framework/core/http';
import { i18n } from '#/framework/core/i18n';
import { RequestLog } from '#/framework/core/RequestLog';
import { UsUtils } from '#/framework/core/session';

export interface RequestDescription extends HttpRequest {
  /** The caller reports a failure itself: the message bar stays away. */
  ignoreError?: boolean;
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
  const decorated = decorate(description);
  RequestLog.cacheHeader(decorated);

  /** A late answer to a replaced token says nothing about the present sign-in. */
  const refuseSignIn = () => {
    if (token === UsUtils.lgToken) hooks.signInRequired();
  };
  const reply = await http(decorated).catch((error: HttpError) => {
    RequestLog.cacheError(decorated, error);
    if (error.reply?.status === 401 && isOwn(description.url)) refuseSignIn();
    else if (!description.ignoreError && !error.cancelled) hooks.showMessage(error.reply?.data?.msg || error.message, 'error');
    throw error;
  });
  if (description.responseType === 'arraybuffer') return reply;
  RequestLog.cacheResponse(decorated, reply.data);
  return judge(reply, description, refuseSignIn);
}

/** The token is a secret between the member and the project server. */
function isOwn(url: string) {
  try {
    return new URL(url).origin === new URL(uriconfig.serverUrl).origin;
  } catch {
    return false;
  }
}

function decorate(description: RequestDescription): RequestDescription {
  const { url } = description;
  const headers = new Headers(description.headers);
  if (UsUtils.lgToken && isOwn(url)) {
    if (!headers.has('Authorization')) headers.set('Authorization', `Bearer ${UsUtils.lgToken}`);
    headers.set('token', UsUtils.lgToken);
  }
  const query = `pn=${uriconfig.projectName}&locale=${i18n.locale}`;
  return { ...description, headers: Object.fromEntries(headers), url: `${url}${url.includes('?') ? '&' : '?'}${query}` };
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
  const show: typeof hooks.showMessage = description.ignoreError ? () => {} : hooks.showMessage;
  // Exports mark their requests so: they show the bare message and never lead to the login page.
  if (sent?.__isIntercept === false) {
    reply.options = sent;
    show(msg, 'error');
  } else {
    show({ msg, detail: reply.detailMsg }, 'error');
    if (reply.status === 401 || reply.data?.status === 401) refuseSignIn();
  }
  throw reply;
}

function sentRecord(data: unknown) {
  if (data instanceof FormData) return undefined;
  try {
    return JSON.parse(typeof data === 'string' ? data : JSON.stringify(data));
  } catch {
    return undefined;
  }
}
