import { uriconfig } from '#/framework/core/config';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { alert } from '#/framework/runtime/Alert5';

interface FlowAnswer {
  success: boolean;
  /** Route name of the page bound to the workflow. */
  page?: string;
  flow?: { task: any; order: any };
  error?: string;
}

/** Asks which page a workflow opens: that of an order's own workflow, else that of the model. */
export async function openFlow({ funcPath, fordernumber }: { funcPath?: string; fordernumber?: string }): Promise<FlowAnswer> {
  if (!fordernumber && !funcPath) {
    alert(t('common_hint'), "funcPath can't empty!");
    return { success: false };
  }
  const url = fordernumber ? uriconfig.openOrdernumber : uriconfig.getFlowInfo;
  const params = fordernumber ? { fordernumber } : { fmodelpath: funcPath };
  const reply = await request({ url, method: 'GET', params }).catch(() => undefined);
  if (reply?.status !== 200) return { success: false };
  const { task, order } = reply.outParameter ?? {};
  if (!task?.mbform) return { success: false, error: t('Flow_hintNoBindMobilePage') };
  return { success: true, page: PublicUtils.parsePagePath(task.mbform), flow: { task, order } };
}
