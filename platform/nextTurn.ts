/**
 * Runs a step as soon as the present one has finished. That works in the background, too, where a phone's timers stand
 * still. Without a timeout, other work could go first for minutes.
 */
export function nextTurn(step: () => void) {
  requestIdleCallback(step, { timeout: 1 });
}
