import { whenOverdue } from './whenOverdue';

/** What both sides of files.ts share: how a path is read, a form sent, a long transfer followed and given up. */

/** The path in an address of the phone's file system. Other texts are paths already. */
export function plainPath(address: string) {
  if (!address.startsWith('file:')) return address;
  const path = address.replace(/^file:\/*/, '/');
  try {
    return decodeURIComponent(path);
  } catch {
    // The path was not encoded, and has a "%" in its own name.
    return path;
  }
}

export const fileName = (path: string) => path.slice(path.lastIndexOf('/') + 1);

let marks = 0;
/** Tells apart files that share a name. */
export const uniqueMark = () => `${Date.now()}-${(marks += 1)}`;

export interface UploadReply {
  status: number;
  text: string;
}

interface Form {
  url: string;
  headers?: Record<string, string>;
  form: FormData;
  onProgress?: (fraction: number) => void;
  signal?: AbortSignal;
}

/** Posts a form and answers whatever the server replies, refusals included. */
export async function postForm({ url, headers = {}, form, onProgress, signal }: Form): Promise<UploadReply> {
  // Node has fetch alone, which cannot tell how far an upload is.
  if (typeof XMLHttpRequest === 'undefined') {
    const response = await fetch(url, { method: 'POST', headers, body: form, signal });
    return { status: response.status, text: await response.text() };
  }
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    const cancel = () => request.abort();
    const fail = (reason: string) => () => reject(new Error(`The upload ${reason}`));
    request.open('POST', url);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    if (onProgress) request.upload.onprogress = ({ loaded, total }) => total && onProgress(loaded / total);
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    request.onerror = fail('did not reach the server');
    request.onabort = fail('was cancelled');
    request.onloadend = () => signal?.removeEventListener('abort', cancel);
    signal?.addEventListener('abort', cancel);
    request.send(form);
    if (signal?.aborted) cancel();
  });
}

interface Watched {
  timeout?: number;
  onProgress?: (fraction: number) => void;
  signal?: AbortSignal;
}

/** Follows a download: reports its progress in ten steps at most, and stops it after `timeout` ms without a byte. */
export function watchDownload({ timeout, onProgress, signal }: Watched) {
  const controller = new AbortController();
  const cancel = () => controller.abort();
  signal?.addEventListener('abort', cancel);
  if (signal?.aborted) cancel();
  let reported = 0;
  let callOff = () => {};

  const wait = () => {
    callOff();
    if (timeout) callOff = whenOverdue(timeout, () => controller.abort());
  };
  wait();

  return {
    signal: controller.signal,
    /** Without a known total nothing can be reported. */
    received(bytes: number, total: number) {
      wait();
      const fraction = total > 0 ? Math.min(1, bytes / total) : 0;
      const tenths = Math.floor(10 * fraction);
      if (tenths > reported) onProgress?.(fraction);
      reported = tenths;
    },
    end() {
      callOff();
      signal?.removeEventListener('abort', cancel);
    },
    /** The error to throw for what stopped the download. */
    failure: (error: unknown) => {
      if (signal?.aborted) return new Error('The download was cancelled');
      const reason = controller.signal.aborted ? `no data for ${timeout! / 1000} seconds` : (error as Error).message;
      return new Error(`The download failed: ${reason}`);
    },
  };
}
