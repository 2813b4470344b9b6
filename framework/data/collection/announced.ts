/** Lets callers ignore a promise: events have told of its failure already. */
export function announced<Result>(promise: Promise<Result>) {
  promise.catch(() => {});
  return promise;
}
