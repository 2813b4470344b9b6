import { uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { jsonHeaders } from '#/framework/core/http';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import { PublicUtils } from '#/framework/core/values/PublicUtils';

/** The task that waits for the member, as the server sends it with the order. */
export interface FlowTask {
  /** Empty until a new order has been saved. */
  ftaskguid?: string;
  forderguid?: string;
  /** Whether it is the order's first task. */
  first?: boolean;
  hasTurn?: boolean;
  hasSign?: boolean;
  hasBack?: boolean;
  /** Somebody wants the member's signature beside his own. */
  isSigntask?: boolean;
  flowstate?: 'tsProcessing' | 'tsFinished' | (string & {});
  readonly?: 0 | 1;
}

export interface FlowOrder {
  fmodelpath?: string;
  fversion?: string;
  /** The page's data set that holds the order. */
  datasetId?: string;
  fordernumber?: string;
}

/** What a page of a workflow is opened with, as its route parameter `flow`. */
export interface FlowContext {
  task: FlowTask;
  order: FlowOrder;
}

export interface FlowQuestion {
  /** The workflow's model. */
  funcPath?: string;
  version?: string;
  taskGuid?: string;
  flowState?: string;
  bzId?: string;
  /** The number of an order, whose own workflow opens. Nothing else counts then. */
  fordernumber?: string;
}

interface FlowAnswer {
  success: boolean;
  /** Route name of the page bound to the workflow. */
  page?: string;
  flow?: FlowContext;
  error?: string;
  /** Why the server has refused the question. The message bar has told the member already. */
  refusal?: string;
}

/** Asks which page a workflow opens: that of an order's own workflow, else that of the model. */
export async function openFlow(question: FlowQuestion, signal?: AbortSignal): Promise<FlowAnswer> {
  const { funcPath, version, taskGuid, flowState, bzId, fordernumber } = question;
  const url = fordernumber ? uriconfig.openOrdernumber : uriconfig.getFlowInfo;
  const params = fordernumber
    ? { fordernumber }
    : { fmodelpath: funcPath, fversion: version, ftaskguid: taskGuid, flowstate: flowState, fbzid: bzId };
  const reply = await request({ url, method: 'GET', params, headers: jsonHeaders, signal }).catch((failure) => failure);
  if (reply.status !== 200) return { success: false, refusal: failureText(reply) };
  const { task, order } = reply.outParameter ?? {};
  if (!task?.mbform) return { success: false, error: t('Flow_hintNoBindMobilePage') };
  return { success: true, page: PublicUtils.parsePagePath(task.mbform), flow: { task, order } };
}
