import { t } from '#/framework/core/i18n';
import { device } from '#/platform/device';
import { files, type Upload } from '#/platform/files';
import { whenOverdue } from '#/platform/whenOverdue';

export interface HttpRequest {
  /** Absolute, with or without a query. */
  url: string;
  method?: string;
  /** A record goes out as JSON, a text as it is. */
  data?: unknown;
  /** Files of the phone, sent as a form in place of `data`. */
  upload?: Pick<Upload, 'field' | 'paths' | 'fields' | 'onProgress'>;
  headers?: HeadersInit;
  /** Added to the address's query; absent values are left out. */
  params?: Record<string, any>;
  /** In milliseconds. An upload may take longer, as long as it moves on. */
  timeout?: number;
  /** What the reply's `data` is. Without it: JSON where the body is JSON, else the text. */
  responseType?: 'text' | 'arraybuffer';
  /** Cancels the request: pass `controller.signal` and call `controller.abort()` of an AbortController. */
  signal?: AbortSignal;
}

export interface HttpReply {
  status: number;
  data: any;
  /** When the server wrote the reply. */
  date?: string | null;
}

/** How the app names itself to servers. A browser has a name of its own. */
const agent: Record<string, string> = device.isBrowser ? {} : { 'user-agent': 'Velmostra.' };
export const jsonHeaders = { 'Content-Type': 'application/json', Accept: 'application/json', ...agent };

/** A request without a reply, or with an HTTP status outside 200 to 299: `reply` has that status. */
export class HttpError extends Error {
  constructor(
    message: string,
    readonly reply?: HttpReply,
    readonly cancelled = false,
  ) {
    super(message);
    this.name = 'HttpError';
  }

  get status() {
    return this.reply?.status;
  }

  /** The answer got lost: the server may have done what it was asked for. */
  get isLost() {
    return !this.cancelled && !(this.status! < 500);
  }
}

/** Plain HTTP, without token, project name or messages. The project server's own traffic takes `request`. */
export async function http(request: HttpRequest): Promise<HttpReply> {
  const controller = new AbortController();
  const abort = () => controller.abort();
  let callOff = () => {};
  const wait = () => {
    callOff();
    callOff = whenOverdue(request.timeout ?? 60_000, abort);
  };
  wait();
  if (request.signal?.aborted) abort();
  request.signal?.addEventListener('abort', abort);
  try {
    const reply = await (request.upload ? sendFiles(request, controller.signal, wait) : send(request, controller.signal));
    if (isGood(reply.status)) return reply;
    throw new HttpError(t('Request_serverFailed'), reply);
  } catch (error) {
    if (error instanceof HttpError) throw error;
    throw new HttpError(t('Request_networkRequestFailed'), undefined, request.signal?.aborted);
  } finally {
    callOff();
    request.signal?.removeEventListener('abort', abort);
  }
}

const isGood = (status: number) => status >= 200 && status < 300;

async function send(request: HttpRequest, signal: AbortSignal): Promise<HttpReply> {
  const method = request.method?.toUpperCase() ?? 'GET';
  const response = await fetch(address(request), { method, signal, ...content(method, request) });
  const { status, headers } = response;
  return { status, date: headers.get('date'), data: await read(response, isGood(status) ? request.responseType : undefined) };
}

/** Sends files. A film may take its time: the upload is given up only when nothing moves any more. */
async function sendFiles(request: HttpRequest, signal: AbortSignal, moved: () => void): Promise<HttpReply> {
  const headers = new Headers(request.headers);
  // Only the sender knows the boundary between the parts.
  headers.delete('Content-Type');
  const onProgress = (fraction: number) => {
    moved();
    request.upload!.onProgress?.(fraction);
  };
  const form = { url: address(request), headers: Object.fromEntries(headers), signal, ...request.upload!, onProgress };
  const { status, text } = await files.upload(form);
  return { status, data: parse(text) };
}

function address({ url, params = {} }: HttpRequest) {
  const present = Object.entries(params).filter(([, value]) => value != null);
  const query = new URLSearchParams(present.map(([name, value]) => [name, String(value)])).toString();
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url;
}

/** The body with the headers that suit it. */
function content(method: string, { data, headers: given }: HttpRequest): { headers: Headers; body?: string } {
  const headers = new Headers(given);
  if (data == null || method === 'GET') {
    // Strict servers refuse a content type without content.
    headers.delete('Content-Type');
    return { headers };
  }
  const isText = typeof data === 'string';
  if (!headers.has('Content-Type')) {
    headers.set('Content-Type', isText ? 'application/x-www-form-urlencoded' : 'application/json');
  }
  return { headers, body: isText ? data : JSON.stringify(data) };
}

async function read(response: Response, type: HttpRequest['responseType']) {
  if (type === 'arraybuffer') return response.arrayBuffer();
  if (response.headers.get('content-type')?.startsWith('application/octet-stream')) return response.blob();
  const text = await response.text();
  return type === 'text' ? text : parse(text);
}

function parse(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
