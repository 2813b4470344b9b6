import type { FuncReply, RequestDescription } from '#/framework/core/request';
import { isNothing } from '#/framework/core/values/isNothing';

/** The request layer's function, or anything that answers like it. */
export type Request = (description: RequestDescription) => Promise<FuncReply>;

/** `showError`, as callers of the data layer say it, in the request layer's words. */
export const errorOption = (showError?: boolean) => (showError === undefined ? {} : { ignoreError: !showError });

/** Absent and empty values leave the address as it is. */
export function withQuery(url: string, name: string, value: unknown) {
  if (isNothing(value)) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${name}=${value}`;
}
