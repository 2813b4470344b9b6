/**
 * Runs a step when something takes longer than so many milliseconds. On a phone timers stand still in the background, and are
 * late when the app comes back: then what it waits for gets its whole time anew. Answers a function that calls the step off.
 */
export function whenOverdue(patience: number, step: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    const due = Date.now() + patience;
    timer = setTimeout(() => (Date.now() - due > 1000 ? wait() : step()), patience);
  };
  wait();
  return () => clearTimeout(timer);
}
