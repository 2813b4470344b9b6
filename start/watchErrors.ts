import { alert2, alertFailure, isCodeMissing } from '#/framework/runtime/overlays/Alert5';
import { errors } from '#/platform/errors';

/** What nobody caught, once the app stands: a fatal error asks for a new start, any other is for its developers. */
export function watchErrors() {
  errors.onUncaught((error, isFatal) => {
    console.warn(error);
    // Whoever pressed has to know, whether or not somebody waited for the step.
    if (isCodeMissing(error)) return alertFailure(error);
    if (!isFatal) return;
    const words = [
      '',
      `Error: Fatal: ${error.name} ${error.message}`,
      'We have reported this to our team ! Please close the app and start again!',
      '',
    ];
    alert2('Unexpected error occurred', words.join('\n        '), [{ text: 'Close' }]);
  });
  void errors.onNativeCrash((error) => console.warn(error));
}
