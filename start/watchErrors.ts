import { alert2 } from '#/framework/runtime/overlays/Alert5';
import { errors } from '#/platform/errors';

/** What nobody caught, once the app stands: a fatal error asks for a new start, any other is for its developers. */
export function watchErrors() {
  errors.onUncaught((error, isFatal) => {
    console.warn(error);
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
