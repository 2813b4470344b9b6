import type * as phone from './wheel';

/** Lines and pages in pixels, where a wheel counts in those. */
const units = ({ deltaMode }: WheelEvent, view: HTMLElement) => [1, 20, view.clientHeight][deltaMode];

const keys: Record<string, (view: HTMLElement) => number> = {
  ArrowUp: () => -40,
  ArrowDown: () => 40,
  PageUp: (view) => -0.9 * view.clientHeight,
  PageDown: (view) => 0.9 * view.clientHeight,
};

/** A finger goes the right way by itself. */
export const turnWheel: typeof phone.turnWheel = (node) => {
  const view = node as HTMLElement;
  const leaving = new AbortController();
  const options = { signal: leaving.signal, passive: false };
  view.addEventListener('wheel', (event) => {
    // Together with a key it enlarges the page.
    if (event.ctrlKey) return;
    event.preventDefault();
    view.scrollTop -= event.deltaY * units(event, view);
  }, options);
  view.addEventListener('keydown', (event) => {
    const distance = event.target === view && keys[event.key]?.(view);
    if (!distance) return;
    event.preventDefault();
    view.scrollTop -= distance;
  }, options);
  return () => leaving.abort();
};
