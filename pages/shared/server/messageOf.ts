import { isServedBy } from '#/framework/core/servers';
import { recordIn } from '#/framework/core/values/record';

interface MessageEvent {
  nativeEvent: { data: string; url: string };
}

/** The record that a page in a web view has posted as JSON. Empty if another server sent it, or it is no record. */
export function messageOf({ nativeEvent: { data, url } }: MessageEvent, server: string): Record<string, any> {
  return (isServedBy(url, [server]) && recordIn(data)) || {};
}
