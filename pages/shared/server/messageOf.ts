import { isServedBy } from '#/framework/core/servers';
import { recordIn } from '#/framework/core/values/record';

interface MessageEvent {
  nativeEvent: { data: string; url: string };
}

/** The record that a page in a web view has posted as JSON. Other servers are not heard; what is no record counts as empty. */
export function messageOf({ nativeEvent: { data, url } }: MessageEvent, server: string): Record<string, any> {
  return (isServedBy(url, [server]) && recordIn(data)) || {};
}
