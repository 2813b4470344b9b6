import { deviceEvents } from '#/framework/core/emitter';
import { t } from '#/framework/core/i18n';

/** The event for an order that was saved or has come further. It names the task that is done with, if there is one. */
export const flowChangedEvent = 'flowChanged';

declare module '#/framework/core/emitter' {
  interface Events {
    [flowChangedEvent]: [ftaskguid?: string];
  }
}

/** Tells that a task is done with, if a refusal says that the server does not know it any more. */
export function noteIfGone(ftaskguid: string, refusal = '') {
  if (refusal.includes(t('Flow_getApprovalInfoError'))) deviceEvents.emit(flowChangedEvent, ftaskguid);
}
