/**
 * Runs a step in a turn of its own, once whoever is at work now has finished. It comes in the background, too, where a
 * phone's timers stand still. Without a timeout it would let others go first for minutes.
 */
export function nextTurn(step: () => void) {
  requestIdleCallback(step, { timeout: 1 });
}
