/**
 * Runs a step once the app has nothing more urgent to do: after the animations and touches that are under way, so that
 * heavy work does not make them stutter. Answers a function that calls the step off.
 */
export function afterInteractions(step: () => unknown): () => void {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(step);
    return () => clearTimeout(timer);
  }
  // An animation without end must not hold the step back for ever.
  const waiting = requestIdleCallback(() => void step(), { timeout: 500 });
  return () => cancelIdleCallback(waiting);
}
