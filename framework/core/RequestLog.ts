import type { RequestDescription } from '#/framework/core/request';

/** An exchange, as the developer tools show it. */
export interface NetLogEntry {
  header: Record<string, any>;
  response?: Record<string, any>;
  error?: Record<string, any>;
}

/** Sees all traffic with the project server, for the developer tools. It keeps none of it. */
export const RequestLog = {
  shouldCacheNetlog: false,
  stack: [] as NetLogEntry[],
  cacheHeader(_request: RequestDescription): void {},
  cacheResponse(_request: RequestDescription, _body: any): void {},
  /** Gets the error alone when the request could not even be prepared. */
  cacheError(_request: RequestDescription | Error, _error?: Error): void {},
};
