import { deviceEvents } from '#/framework/core/emitter';
import { t } from '#/framework/core/i18n';

/** What waits for the member, as the server sends it with the order. */
export interface FlowTask {
  /** Empty until a new order has been saved. */
  ftaskguid?: string;
  forderguid?: string;
  /** The order begins with it. */
  first?: boolean;
  hasTurn?: boolean;
  hasSign?: boolean;
  hasBack?: boolean;
  /** Somebody wants the member's signature beside his own. */
  isSigntask?: boolean;
  flowstate?: 'tsProcessing' | 'tsFinished' | (string & {});
  readonly?: 0 | 1;
}

interface FlowOrder {
  fmodelpath?: string;
  fversion?: string;
  /** The page's data set that holds it. */
  datasetId?: string;
  fordernumber?: string;
}

/** What a page of a workflow is opened with, as its route parameter `flow`. */
export interface FlowContext {
  task: FlowTask;
  order: FlowOrder;
}

/** An order has changed, or come further: the app hears it by this event, with the task that is done with. */
export const flowChangedEvent = 'flowChanged';

/** A task that the server does not know any more is done with, too. */
export function noteIfGone(ftaskguid: string, refusal = '') {
  if (refusal.includes(t('Flow_getApprovalInfoError'))) deviceEvents.emit(flowChangedEvent, ftaskguid);
}
