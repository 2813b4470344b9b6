import type { RequestDescription } from '#/framework/core/request';

/** Sees all traffic with the project server, for the developer tools. They keep none of it. */
export const RequestLog = {
  cacheHeader(_request: RequestDescription): void {},
  cacheResponse(_request: RequestDescription, _body: any): void {},
  /** Without a request, when that could not even be prepared: then the error comes first. */
  cacheError(_request: RequestDescription | Error, _error?: Error): void {},
};
