/** Gives a runner that takes steps one after the other, as they were asked for. A failed step does not stop the next. */
export function inOrder() {
  let last: Promise<unknown> = Promise.resolve();
  return <Answer>(step: () => Promise<Answer>): Promise<Answer> => {
    const done = last.then(step);
    last = done.catch(() => {});
    return done;
  };
}
