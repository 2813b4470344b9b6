import { uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { jsonHeaders } from '#/framework/core/http';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import { PublicUtils } from '#/framework/core/values/PublicUtils';

export interface FlowQuestion {
  /** The workflow's model. */
  funcPath?: string;
  version?: string;
  taskGuid?: string;
  flowState?: string;
  bzId?: string;
  /** An order's own workflow; nothing else counts then. */
  fordernumber?: string;
}

interface FlowAnswer {
  success: boolean;
  /** Route name of the page bound to the workflow. */
  page?: string;
  flow?: { task: any; order: any };
  error?: string;
  /** Why the server has refused it: the message bar has told the member. */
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
