/** Events have told of the failure already, so a caller may leave the promise alone. */
export function announced<Result>(promise: Promise<Result>) {
  promise.catch(() => {});
  return promise;
}
