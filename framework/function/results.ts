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

/** A rejection is for those who gave no `fail`: the others have been told. */
export const errorHandler = (fail: Callback, complete: Callback) => (result: unknown) => {
  successHandler(fail, complete)(result);
  return fail ? result : Promise.reject(result);
};
