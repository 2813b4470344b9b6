import { isServedBy } from '#/framework/core/servers';
import { recordIn } from '#/framework/core/values/record';

interface MessageEvent {
  nativeEvent: { data: string; url: string };
}

/** What a page in a web view has posted: a record as JSON. Pages of other servers have no say, and nobody else is understood. */
export function messageOf({ nativeEvent: { data, url } }: MessageEvent, server: string): Record<string, any> {
  return (isServedBy(url, [server]) && recordIn(data)) || {};
}
