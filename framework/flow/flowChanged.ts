import { deviceEvents } from '#/framework/core/emitter';
import { t } from '#/framework/core/i18n';

/** The event for an order that was saved or has come further. It names the task that is done with, if there is one. */
export const flowChangedEvent = 'flowChanged';

declare module '#/framework/core/emitter' {
  interface Events {
    [flowChangedEvent]: [ftaskguid?: string];
  }
}

/** A refusal may say that the server does not know the task any more: then that is done with, too. */
export function noteIfGone(ftaskguid: string, refusal = '') {
  if (refusal.includes(t('Flow_getApprovalInfoError'))) deviceEvents.emit(flowChangedEvent, ftaskguid);
}
