type Callback = ((result: any) => void) | undefined;

/** Functions of this layer report through callbacks and a promise alike, always with one record. */
export interface Callbacks {
  success?: (result: any) => void;
  fail?: (result: any) => void;
  complete?: (result: any) => void;
}

export const successHandler =
  (success: Callback, complete: Callback) =>
  <Result>(result: Result): Result => {
    success?.(result);
    complete?.(result);
    return result;
  };

/** Rejects only for callers without `fail`: the others have been told. */
export const errorHandler = (fail: Callback, complete: Callback) => (result: unknown) => {
  successHandler(fail, complete)(result);
  return fail ? result : Promise.reject(result);
};

/**
 * Tells the callbacks how the work went, and then the promise. Pages that only give callbacks leave the promise alone:
 * a failure that they have been told of is no error of the app.
 */
export function report<Result>(
  { success, fail, complete }: Callbacks,
  work: () => Promise<Result>,
): Promise<Result> {
  let reported: unknown;
  const told = work()
    .catch((failure) => {
      reported = failure;
      successHandler(fail, complete)(failure instanceof Error ? { errMsg: failure.message } : failure);
      throw failure;
    })
    .then(successHandler(success, complete));
  told.catch((error) => {
    if (error !== reported) throw error;
  });
  return told;
}
