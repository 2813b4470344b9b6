import type * as phone from './wheel';

/** The pixels in each unit of the wheel, which counts in pixels, lines or pages. */
const units = ({ deltaMode }: WheelEvent, view: HTMLElement) => [1, 20, view.clientHeight][deltaMode];

const keys: Record<string, (view: HTMLElement) => number> = {
  ArrowUp: () => -40,
  ArrowDown: () => 40,
  PageUp: (view) => -0.9 * view.clientHeight,
  PageDown: (view) => 0.9 * view.clientHeight,
};

/** Only the wheel and the keys need turning: a finger goes the right way by itself. */
export const turnWheel: typeof phone.turnWheel = (node) => {
  const view = node as HTMLElement;
  const leaving = new AbortController();
  const options = { signal: leaving.signal, passive: false };
  view.addEventListener('wheel', (event) => {
    // With the control key held, the wheel enlarges the page.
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
