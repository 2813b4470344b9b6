/*
 * Keeps recent requests in memory, with the values of secret-looking field names masked before an
 * entry is stored.
 */
import type { FastifyRequest } from 'fastify';

const secret = /password|pwd|token|captcha|authorization/i;

/** A copy without passwords, tokens and codes, inside JSON texts too. */
function withoutSecrets(value: any, name = ''): any {
  // A set value is masked whole, objects included; empty, zero and null values stay visible.
  if (secret.test(name) && value) return '***';
  if (Array.isArray(value)) return value.map((item) => withoutSecrets(item));
  if (value && typeof value === 'object') {
    return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, withoutSecrets(item, key)]));
  }
  if (typeof value !== 'string' || !/^\s*[[{]/.test(value)) return value;
  try {
    return JSON.stringify(withoutSecrets(JSON.parse(value)));
  } catch {
    return value;
  }
}

/** The latest requests, for tests to look at. */
export class RequestLog {
  entries: { time: string; method: string; path: string; query: any; body: any }[] = [];

  add({ method, url, query, body }: FastifyRequest, time: string) {
    // The query string would carry the same values unmasked.
    const [path] = url.split('?');
    this.entries.push({ time, method, path, ...withoutSecrets({ query, body }) });
    // Entry 2001 drops the oldest 1000 and leaves 1001.
    if (this.entries.length > 2000) this.entries.splice(0, 1000);
  }
}
