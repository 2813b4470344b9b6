import type { GestureResponderEvent } from 'react-native';
import { getCurrentRoute } from '#/framework/runtime/navigation/navigation';

/** Two taps closer than this, in milliseconds and pixels, come from somebody who taps on without looking. */
const pause = 250;
const reach = 20;

let last = { screen: undefined as string | undefined, at: -Infinity, x: 0, y: 0 };
let isStray = false;

/** Hears each touch of the app before anything under it does. */
export function noteTouch({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
  const at = performance.now();
  const screen = getCurrentRoute()?.key;
  isStray = screen !== last.screen && at - last.at < pause && Math.hypot(x - last.x, y - last.y) < reach;
  last = { screen: isStray ? last.screen : screen, at, x, y };
  return false;
}

/**
 * Whether a tap was meant for the screen before. That has given way to another one, whose button now lies under the same
 * finger.
 */
export const isStrayTap = () => isStray && performance.now() - last.at < pause;

/** After dragging something with a mouse, letting go makes a click as well: it does not count as a tap. */
export function noteDrop() {
  isStray = true;
  last = { ...last, at: performance.now() };
}
