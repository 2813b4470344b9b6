import { alert2, alertFailure, isCodeMissing } from '#/framework/runtime/overlays/Alert5';
import { errors } from '#/platform/errors';

/** Handles errors that nobody has caught. After a fatal one the member is asked to start anew; others go to the console. */
export function watchErrors() {
  errors.onUncaught((error, isFatal) => {
    console.warn(error);
    // When the code of a page cannot be loaded, the member has to know why nothing opens.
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
