import { t } from '#/framework/core/i18n';

export interface HttpRequest {
  /** Absolute, with or without a query. */
  url: string;
  method?: string;
  /** A record goes out as JSON; a text, a form and bytes go out as they are. */
  data?: unknown;
  headers?: Record<string, string>;
  /** Joins the query; absent values are left out. */
  params?: Record<string, any>;
  /** In milliseconds. */
  timeout?: number;
  /** What the reply's `data` is. Without it: JSON where the body is JSON, else the text. */
  responseType?: 'text' | 'arraybuffer';
  /** Cancels the request: pass `controller.signal` and call `controller.abort()` of an AbortController. */
  signal?: AbortSignal;
}

export interface HttpReply {
  status: number;
  headers: Headers;
  data: any;
}

/** No reply, a late one, or an HTTP status outside 200 to 299 (then with the reply). */
export class HttpError extends Error {
  constructor(message: string, readonly reply?: HttpReply, readonly cancelled = false) {
    super(message);
    this.name = 'HttpError';
  }
}

/** Plain HTTP, without token, project name or messages. The project server's own traffic takes `request`. */
export async function http(request: HttpRequest): Promise<HttpReply> {
  const controller = new AbortController();
  const abort = () => controller.abort();
  const timer = setTimeout(abort, request.timeout ?? 60_000);
  if (request.signal?.aborted) abort();
  request.signal?.addEventListener('abort', abort);
  try {
    const response = await fetch(address(request), {
      method: request.method?.toUpperCase() ?? 'GET',
      ...content(request),
      signal: controller.signal,
    });
    const { ok, status, headers } = response;
    const reply = { status, headers, data: await read(response, ok ? request.responseType : undefined) };
    if (!ok) throw new HttpError(`Request failed with status code ${status}`, reply);
    return reply;
  } catch (error) {
    if (error instanceof HttpError) throw error;
    throw new HttpError(t('Request_networkRequestFailed'), undefined, request.signal?.aborted);
  } finally {
    clearTimeout(timer);
    request.signal?.removeEventListener('abort', abort);
  }
}

function address({ url, params = {} }: HttpRequest) {
  const present = Object.entries(params).filter(([, value]) => value != null);
  const query = new URLSearchParams(present.map(([name, value]) => [name, String(value)])).toString();
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url;
}

/** The body with the headers that suit it. */
function content({ data, method, headers: given }: HttpRequest): { headers: Headers; body?: BodyInit } {
  const headers = new Headers(given);
  const body = !method || method.toUpperCase() === 'GET' ? undefined : data;
  // Strict servers refuse a content type without content, and only the sender knows a form's boundary.
  if (body == null || body instanceof FormData) {
    headers.delete('Content-Type');
    return { headers, body: body ?? undefined };
  }
  if (body instanceof Blob || ArrayBuffer.isView(body)) return { headers, body: body as BodyInit };
  const text = typeof body === 'string';
  if (!headers.has('Content-Type')) {
    headers.set('Content-Type', text ? 'application/x-www-form-urlencoded' : 'application/json');
  }
  return { headers, body: text ? body : JSON.stringify(body) };
}

async function read(response: Response, type: HttpRequest['responseType']) {
  if (type === 'arraybuffer') return response.arrayBuffer();
  if (response.headers.get('content-type')?.startsWith('application/octet-stream')) return response.blob();
  const text = await response.text();
  if (type === 'text') return text;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
