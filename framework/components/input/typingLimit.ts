import { hooks } from '#/framework/core/hooks';

const pause = 3500;
let lastExcess = -Infinity;

/** The text cut to the limit, if there is one. Whoever goes on typing is not told again and again. */
export function withinLimit(text: string, limit = 0) {
  if (!limit || text.length <= limit) return text;
  const now = performance.now();
  if (now - lastExcess > pause) hooks.showMessage(`输入内容太长了，限长${limit}!`, 'warn');
  lastExcess = now;
  return text.slice(0, limit);
}
