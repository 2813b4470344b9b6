import { deviceEvents } from '#/framework/core/emitter';
import { t } from '#/framework/core/i18n';
import { infoIn, methodOf, type ApprovalAction, type FlowProcessBody } from '#/framework/flow/approval';
import { flowChangedEvent, noteIfGone } from '#/framework/flow/flowChanged';
import { FlowApprovalDialog } from '#/framework/flow/FlowApprovalDialog';
import { answered, MbInterface } from '#/framework/function/MbInterface';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

interface Step {
  ftaskguid: string;
  action: ApprovalAction;
  /** The step's name for the member. */
  title: string;
  onDone: () => unknown;
}

/** Takes a step with a task, as the member decides in a dialog. */
export async function takeStep(page: MbComponent<any, any>, { ftaskguid, action, title, onDone }: Step) {
  const kind = methodOf(action);
  // Dialogs of a page in a tab belong to the page around the tabs.
  const host = page.getNodeParent();
  const asked = await host.whileBusy(() => answered((answer) => MbInterface.getApprovalInfo(ftaskguid, kind, answer)));
  if (!asked.success) {
    refuse([t('Flow_hintGetApprovalComments'), asked.error].filter(Boolean).join('：'), t('common_hint'));
    return noteIfGone(ftaskguid, asked.error);
  }

  const close = () => host.getTopPage().pop?.dismiss();
  /** Takes the step. If it is refused the message bar has told why, and the dialog stays. */
  const take = async (_action: ApprovalAction, body: FlowProcessBody) => {
    const step = () => answered((answer) => MbInterface.processFlow({ ...body, ftaskguid }, answer));
    const { success } = await host.whileBusy(step, t('Flow_hintFlowBefore', { name: title }));
    if (!success) return;
    close();
    deviceEvents.emit(flowChangedEvent, ftaskguid);
    await onDone();
  };
  const dialog = <FlowApprovalDialog config={{ title, type: action }} approvalInfo={infoIn(asked[kind])} onPress={take} close={close} />;
  host.showWithContent(dialog, 'center');
}
