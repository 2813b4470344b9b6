import { failureText } from '#/framework/core/failureText';
import { hooks } from '#/framework/core/hooks';
import { HttpError } from '#/framework/core/http';
import { t } from '#/framework/core/i18n';
import { alert as platformAlert, type AlertButton } from '#/platform/alert';

/** A failure says what went wrong; the rest of its record can hold secrets. Other records are shown as JSON. */
function toText(message: any) {
  if (typeof message !== 'object' || message === null) return String(message ?? '');
  return String(failureText(message) ?? JSON.stringify(message));
}

export function alert(title: string, message?: any) {
  platformAlert(title, toText(message), [{ text: t('common_confirm') }]);
}

/** Asks with buttons of the caller's own. */
export function alert2(title: string, message: string, buttons: AlertButton[]) {
  platformAlert(title, message, buttons);
}

interface Question {
  title?: string;
  /** Whether the step cannot be undone. */
  isFinal?: boolean;
}

/** Asks in the phone's own dialog whether the member means it, and then goes on. */
export const askFirst = (question: string, goOn: () => unknown, { title = t('common_hint'), isFinal }: Question = {}) =>
  alert2(title, question, [
    { text: t('common_cancel') },
    { text: t('common_confirm'), style: isFinal ? 'destructive' : undefined, onPress: () => attend(goOn) },
  ]);

/** Says why something cannot be done: in the message bar or, with a title, in a dialog. */
export function refuse(reason = '', title?: string) {
  if (title) alert(title, reason);
  else hooks.showMessage(reason, 'error');
}

/** Tells something in a dialog, and goes on when the member has read it. */
export const tellFirst = (message: string, goOn: () => unknown, title = t('common_hint')) =>
  alert2(title, message, [{ text: t('common_confirm'), onPress: () => attend(goOn) }]);

/** Whether a part of the app's code could not be loaded. Some parts come only when a press needs them. */
export const isCodeMissing = (error: unknown) => error instanceof Error && error.name === 'AsyncRequireError';

const reported = new WeakSet<Error>();

/**
 * Reports what a handler threw, once, however many have attended to it. Refused and failed requests have been in the
 * message bar already, and whoever has given up choosing a picture knows it.
 */
export function alertFailure(error: unknown) {
  if (!(error instanceof Error) || error instanceof HttpError || reported.has(error)) return;
  reported.add(error);
  if (isCodeMissing(error)) return refuse(t('Request_networkRequestFailed'));
  if ('code' in error && error.code === 'cancel') return;
  alert('错误', `类型:${error.name} \n 详情: ${error.message}`);
}

/** Runs a handler or step, which need not catch: an error is shown, a failed request has been shown already. */
export function attend(work: () => any) {
  try {
    const result = work();
    if (typeof result?.catch === 'function') result.catch(alertFailure);
    return result;
  } catch (error) {
    alertFailure(error);
  }
}

export const Alert5 = { alert, alert2 };
export { Alert5 as Alert };
