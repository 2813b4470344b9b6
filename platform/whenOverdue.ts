/**
 * Runs a step when something takes longer than `patience`, in milliseconds. A phone's timers stand still in the
 * background: when the app comes back, the whole time begins anew. Answers a function that calls the step off.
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
