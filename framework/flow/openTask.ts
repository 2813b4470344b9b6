import { t } from '#/framework/core/i18n';
import { noteIfGone } from '#/framework/flow/flowChanged';
import { openFlow } from '#/framework/runtime/navigation/flows';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** What lists and messages know of a task. */
export interface TaskRow {
  ftaskguid: string;
  fmodelpath: string;
  fversion: string;
  flowstate?: string;
  /** The workflow and the step. */
  fpdisplayname: string;
  fdisplayname: string;
  fcreatorname: string;
  ftime?: string;
  fordernumber: string;
}

/** Opens the page on which the member handles the task, or sees what became of it. */
export async function openTask(page: MbComponent<any, any>, task: TaskRow) {
  const { fmodelpath: funcPath, fversion: version, ftaskguid: taskGuid, flowstate: flowState } = task;
  const answer = await page.whileBusy(() => openFlow({ funcPath, version, taskGuid, flowState }));
  if (answer.page) page.navigate(answer.page, { flow: answer.flow });
  else if (answer.error) refuse(answer.error, t('common_hint'));
  else noteIfGone(taskGuid, answer.refusal);
}
