import { hooks } from '#/framework/core/hooks';

/** Characters that belong to the sign before them, such as accents, skin tones and joined figures. */
const mark = '[\\u0300-\\u036f\\u20e3\\ufe0f\\u{1f3fb}-\\u{1f3ff}\\u{e0020}-\\u{e007f}]';
const sign = new RegExp(`[\\u{1f1e6}-\\u{1f1ff}]{2}|[^]${mark}*(?:\\u200d[^]${mark}*)*`, 'gu');
export const signsOf = (text: string): string[] => text.match(sign) ?? [];

/**
 * The text without what makes it longer than the limit. That is taken from the end of what was put into the text
 * `before`, wherever it was put, and no sign is cut in half.
 */
export function withinLimit(typed: string, before: string, limit: number): { text: string; excess: string } {
  if (typed.length <= limit) return { text: typed, excess: '' };
  const [old, now] = [signsOf(before), signsOf(typed)];
  const most = Math.min(old.length, now.length);
  let start = 0;
  while (start < most && now[start] === old[start]) start++;
  let end = now.length;
  while (now.length - end < most - start && now[end - 1] === old[old.length - 1 - now.length + end]) end--;

  let { length } = typed;
  let cut = end;
  while (cut > start && length > limit) length -= now[--cut]!.length;
  return { text: [...now.slice(0, cut), ...now.slice(end)].join(''), excess: now.slice(cut, end).join('') };
}

const pause = 3500;
let lastExcess = -Infinity;

/** Says that the text is too long, but not again and again while the member goes on typing. */
export function tellLimit(limit: number, hint = `输入内容太长了，限长${limit}!`) {
  const now = performance.now();
  if (now - lastExcess > pause) hooks.showMessage(hint, 'warn');
  lastExcess = now;
}
