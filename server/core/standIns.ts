import type { Call } from './call';
import { refuse } from './refusal';

/**
 * This server plays WeChat, Alipay and their reports itself: anybody can sign in by them, and pay without money. That
 * is for sample members alone.
 */
export function playedHere({ circumstances }: Call, name: string) {
  if (!circumstances.sample) throw refuse(`${name}尚未开通`);
}
