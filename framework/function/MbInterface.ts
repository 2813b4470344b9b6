import { uriconfig } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { hooks } from '#/framework/core/hooks';
import { jsonHeaders } from '#/framework/core/http';
import { t } from '#/framework/core/i18n';
import { request, untilAnswered, type FuncReply } from '#/framework/core/request';
import { UsUtils } from '#/framework/core/session';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { funcHelper } from '#/framework/data/funcHelper';
import * as flows from '#/framework/runtime/navigation/flows';
import { funcAddress } from '#/framework/runtime/navigation/funcUnits';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { alert } from '#/framework/runtime/overlays/Alert5';

type Answer<Result = any> = (result: Result) => void;

interface FuncQuestion {
  func?: string;
  funcPath?: string;
  __viewItemId?: string;
  viewItemId?: string;
  data?: Record<string, any>;
}

/** Runs the work and hands over its result. Answers a function that cancels it: cancelled work fails. */
function cancellable<Result>(work: (signal: AbortSignal) => Promise<Result>, answer?: Answer<Result>) {
  const controller = new AbortController();
  void work(controller.signal).then(answer);
  return () => controller.abort();
}

/** Waits for the answer of an operation below: `await answered((answer) => MbInterface.openFunc({ … }, answer))`. */
export const answered = <Result = any>(ask: (answer: Answer<Result>) => unknown) =>
  new Promise<Result>((resolve) => void ask(resolve));

/** A refusal is a reply as well. The message bar has shown it. */
const ask = (url: string, data: unknown, signal?: AbortSignal): Promise<FuncReply> =>
  request({ url, method: 'POST', data, headers: jsonHeaders, signal }).catch((failure) => failure);

/** What the server opens and decides: workflows with their tasks, func units, and other web systems of the house. */
export const MbInterface = {
  openFlow(question: flows.FlowQuestion, answer?: Answer) {
    if (question.funcPath || question.fordernumber) {
      return cancellable((signal) => flows.openFlow(question, signal), answer);
    }
    alert(t('common_hint'), "funcPath can't empty!");
  },

  /** What a step of this kind needs to know, such as who comes next. A failure is left to the caller, who tells the member. */
  getApprovalInfo: (ftaskguid: string, flowtype: string, answer?: Answer) =>
    cancellable(async (signal) => {
      const options = { params: { ftaskguid, flowtype }, headers: jsonHeaders, ignoreError: true, signal };
      const reply = await request(uriconfig.getApprovalInfo, options).catch((failure) => failure);
      if (reply.status !== 200) return { success: false, error: failureText(reply) };
      const { turnOut, signOut, flowOut, flowBack, isEnd, ftaskguid: taskGuid } = reply.outParameter ?? {};
      return { success: true, turnOut, signOut, flowOut, flowBack, isEnd, taskGuid };
    }, answer),

  /** Takes a step of a workflow. The server takes it once, however often it is asked. */
  processFlow: (body: Record<string, any>, answer?: Answer<{ success: boolean }>) =>
    cancellable(async (signal) => {
      const data = { __body: JSON.stringify(body) };
      const step = { url: uriconfig.processFlow, method: 'POST', data, headers: jsonHeaders, signal };
      const reply = await untilAnswered((options) => request({ ...step, ...options })).catch((failure) => failure);
      return { success: reply.status === 200 };
    }, answer),

  /** Answers the server's reply with the route name of the `page` that the unit opens, or the `error`. */
  openFunc({ func, funcPath = '', __viewItemId, viewItemId, data }: FuncQuestion, answer?: Answer) {
    const url = funcAddress(func ?? funcPath, __viewItemId ?? viewItemId);
    void funcHelper.getFuncInfo({ request, url, data }).then(
      (reply) => {
        const { path } = reply.dataPack ?? {};
        answer?.(path ? { ...reply, page: PublicUtils.parsePagePath(path) } : reply);
      },
      (error) => answer?.({ error }),
    );
  },

  /** What the member may enter in the records of these models while he handles the task. */
  getFlowPolicy: (taskguid: string, modelPath: string, modelFilePaths: string[], answer?: Answer) =>
    cancellable(async (signal) => {
      const question = { taskguid, modelPath, modelFilePaths: JSON.stringify(modelFilePaths) };
      const { succeed, dataPack } = await ask(uriconfig.policyUrl, question, signal);
      return Number(succeed) === 200 ? { success: true, dataPack } : { success: false };
    }, answer),

  queryTask: ({ queryType = 'untreated', pageNum = 1, pageSize = 10 } = {}, answer?: Answer) =>
    cancellable(async (signal) => {
      const question = { querytype: queryType, sourcetype: 1, pageNum, pageSize };
      const reply = await ask(uriconfig.queryTask, question, signal);
      if (reply.status === 200) return { success: true, rows: reply.dataPack?.rows, outParameter: reply.outParameter };
      return { success: false, error: failureText(reply), detail: reply.detailMsg, outParameter: { pageNum } };
    }, answer),

  /** The steps that an order has taken, and those that are open. */
  taskDiagram: ({ fversion, fmodelpath, fordernumber }: Record<string, any>, answer?: Answer) =>
    cancellable(async (signal) => {
      const params = { fversion, fmodelpath, forderguid: fordernumber };
      const reply = await request(uriconfig.taskDiagram, { params, headers: jsonHeaders, signal }).catch((failure) => failure);
      if (reply.status !== 200) return { success: false };
      return { success: true, rows: reply.dataPack?.rows, outParameter: reply.outParameter ?? {} };
    }, answer),

  /** Opens another web system of the house, signed in there with a ticket. */
  async openSSO({ url, name }: { url: string; name: string }) {
    try {
      // The failure is told below, once.
      const options = { headers: jsonHeaders, ignoreError: true };
      const info = await request(`${uriconfig.serverUrl}/sso/get-sso-info`, options);
      const { clientId, serverPn, serverUrl } = info.dataPack;
      const door = `${serverUrl.replace(/\/$/, '')}/sso`;
      const data = { clientId, pn: serverPn, token: UsUtils.lgToken };
      const ticket = await request(`${door}/get-ticket`, { ...options, method: 'POST', data });
      const uri = `${door}/remote-login?ticket=${ticket.dataPack}&service=${encodeURIComponent(url)}`;
      navigate('WebExplorer', { uri, title: name });
    } catch (error) {
      hooks.showMessage(failureText(error) ?? '', 'error');
    }
  },
};
