import { config } from '#/framework/core/config';
import { failureText } from '#/framework/core/failureText';
import { hooks } from '#/framework/core/hooks';
import { HttpError } from '#/framework/core/http';
import { t } from '#/framework/core/i18n';
import { request, type FuncReply } from '#/framework/core/request';
import { PayFunc } from '#/framework/function/wechat/PayFunc';
import { alert, refuse, tellFirst } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { OnlineWay } from '#/pages/shared/paying/PayWay';
import { callUnit, unitAddress } from '#/pages/shared/server/callUnit';

/** How an attempt to pay ends. */
export type PayOutcome =
  | 'paid'
  /** Another payment came first, from another phone: this money goes back. For the page all is paid. */
  | 'returned'
  /** The server has heard that the payment failed. */
  | 'failed'
  /** The server has heard nothing in time. The member may have paid all the same. */
  | 'late'
  | 'cancelled'
  /** WeChat Pay or Alipay says that nothing was paid. */
  | 'unpaid'
  /** WeChat Pay or Alipay could not be called, or broke off. */
  | 'broken'
  /** The server asks for the payment password, or refuses the one it got. */
  | 'password'
  /** The server makes no pay order, or none that can be read. */
  | 'refused'
  /** The request for the pay order failed. Nothing has been paid. */
  | 'unanswered'
  /** The answer got lost, and so did all later ones: the wallet may have paid. */
  | 'unknown'
  /** The page has gone, it is paying already, or the member has to sign in first: he has been told. */
  | 'dropped';

/**
 * How an outcome is told: a text in a dialog, in the message bar or as an alert, with the reason behind it; or by a
 * function of the page's own. False tells nothing.
 */
type Notice = string | { bar: string } | { alert: string } | ((reason: string) => void) | false;

export interface Payment {
  /** How to pay online. It is empty when the wallet alone shall pay. */
  way: OnlineWay | '';
  /** Busy sign while the server makes the pay order. */
  busy: string;
  /** What the pay order is for. The fields that all such requests have are added. */
  order: Record<string, any>;
  /** What is sent to ask whether it is paid by now, together with the number from the server's first answer. */
  state?: Record<string, any>;
  /**
   * Takes the place of `state` where the wallet may settle it all: the number of what is paid, several joined by ",". An
   * answer without `wechatpay` then means paid, and after a lost answer the server is asked whether it is.
   */
  number?: string;
  /** Questions that fail count, too: after thirty the server is not asked any more. */
  countsFailures?: boolean;
  /** Runs when the money has moved. The page may have gone by then. */
  onPaid?: () => void;
  /** What the member is told about an outcome, in place of the usual words. */
  says?: Partial<Record<PayOutcome, Notice>>;
}

const usual: Partial<Record<PayOutcome, Notice>> = {
  returned: '订单已支付成功。本次付款：',
  failed: '支付异常：',
  late: '支付超时，未收到支付成功通知，请稍候刷新订单列表！',
  cancelled: '用户取消支付',
  refused: { alert: '' },
  unanswered: { alert: '' },
  unknown: '网络不通，暂时无法确认是否已支付。请稍后再试，已付的款不会重复扣除。',
};

type Page = MbComponent<any, any>;
type End = [outcome: PayOutcome, reason?: string];

const paying = new WeakSet<object>();

/**
 * The whole of an online payment: asks an operation of a func unit for a pay order, hands it to WeChat Pay or Alipay, then
 * asks the server until it knows the outcome. The answer comes once the member has read the notice, if it is a dialog.
 */
export async function payOnline(page: Page, unit: string, operation: number | string, payment: Payment): Promise<PayOutcome> {
  if (paying.has(page)) {
    refuse('上一笔支付还在确认中，请稍候');
    return 'dropped';
  }
  paying.add(page);
  const [outcome, reason] = await attempt(page, unit, operation, payment).finally(() => paying.delete(page));
  const isPaid = outcome === 'paid' || outcome === 'returned';
  if (isPaid) payment.onPaid?.();
  // WeChat itself says why it has failed. Alipay leaves that to the app.
  const isLeftToUs = outcome === 'broken' && payment.way === '1';
  const notice = payment.says?.[outcome] ?? (isLeftToUs ? '调用支付失败-' : usual[outcome]);
  if (page.isRemoved) {
    // A member who has left the page still has to know what became of his money.
    if (outcome === 'paid') hooks.showMessage('支付成功', 'success');
    else if (notice && typeof notice !== 'function') refuse(wordsOf(notice, reason));
    return 'dropped';
  }
  if (notice) await tell(notice, reason);
  return isPaid ? 'paid' : outcome;
}

async function attempt(page: Page, unit: string, operation: number | string, payment: Payment): Promise<End> {
  const { way, order, state, number, countsFailures } = payment;
  // A failed question shows nothing, since the next one follows. If the payment has no number of its own, `number` stands in.
  const ask = ({ FNUMBER = number }: FuncReply) =>
    number
      ? request({ url: unitAddress(unit, 2, { FNUMBER }), ignoreError: true })
      : callUnit(unit, operation, { FNUMBER, ...state }, {}, { ignoreError: true });
  let reply: FuncReply;
  try {
    const asked = { ...order, payType: way, jscode: '', deployId: config.buildId };
    reply = await page.whileBusy(() => callUnit(unit, operation, asked), payment.busy);
  } catch (failure: any) {
    if (failure.status === 401) return ['dropped'];
    const unanswered: End = ['unanswered', failure.reply?.data?.msg || failureText(failure)];
    if (!number || !(failure instanceof HttpError && failure.isLost)) return unanswered;
    return (await page.whileBusy(() => wasPaid(() => ask({})), following)) ?? unanswered;
  }
  if (!reply.success) return [reply.showPwd ? 'password' : 'refused', reply.msg || reply.message || t('Request_serverFailed')];
  if (number && !reply.wechatpay) return ['paid'];
  if (page.isRemoved) return ['dropped'];
  if (!way) return ['unpaid'];
  const payOrder = way === '0' ? parsed(reply.payOrderJsonStr) : reply.payOrderJsonStr;
  if (!payOrder) return ['refused', t('Request_serverFailed')];
  return page.whileBusy(async () => {
    const end = (await providers[way](payOrder)) ?? (await hearOfIt(() => ask(reply), countsFailures));
    if (!number || end[0] !== 'failed') return end;
    return (await wasPaid(() => ask({})))?.[0] === 'paid' ? ['returned', end[1]] : end;
  }, following);
}

const following = '支付中请稍候...';

function parsed(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

// WeChat Pay and Alipay

/** Calls WeChat Pay or Alipay. Without a result the money may be on its way: then the server knows more. */
const providers: Record<OnlineWay, (payOrder: any) => Promise<End | void>> = {
  '0': (payOrder) =>
    PayFunc.pay(payOrder).then(
      () => {},
      (failure): End => (failure?.errMsg === 'requestPayment:fail cancel' ? ['cancelled'] : broken(failure)),
    ),

  '1': (payOrder) =>
    PayFunc.aliPay(payOrder).then(({ resultStatus }) => {
      if (resultStatus === '6001') return ['cancelled'];
      // These codes mean: paid, under way, outcome unknown.
      if (!['9000', '8000', '6004'].includes(resultStatus)) return ['unpaid'];
    }, broken),
};

const broken = (failure: unknown): End => ['broken', JSON.stringify(failure)];

// The server's word

const second = 1000;
const most = { answers: 30, questions: 60 };

/** Asks the server every second, without waiting for slow answers. The first answer that settles the payment counts. */
const hearOfIt = (ask: () => Promise<FuncReply>, countsFailures = false) =>
  new Promise<End>((resolve) => {
    let questions = 0;
    let answers = 0;
    const end = (...result: End) => {
      clearInterval(timer);
      resolve(result);
    };
    const timer = setInterval(async () => {
      if (++questions > most.questions) return end('late');
      const reply = await ask().catch(() => undefined);
      const state = String(reply?.state);
      if (state === '1') end('paid');
      else if (state === '0') end('failed', reply!.message);
      else if ((reply || countsFailures) && ++answers === most.answers) end('late');
    }, second);
  });

/** Asks whether all is paid though the page has not heard of it, perhaps from another phone. The first answer counts. */
async function wasPaid(ask: () => Promise<FuncReply>): Promise<End | void> {
  for (let question = 0; question < 10; question++) {
    await new Promise((next) => setTimeout(next, second));
    const reply = await ask().catch(() => undefined);
    if (reply) return String(reply.state) === '1' ? ['paid'] : undefined;
  }
  return ['unknown'];
}

// What the member sees

/** The reason follows, unless the words are a sentence of their own. */
function wordsOf(notice: Exclude<Notice, false | ((reason: string) => void)>, reason = '') {
  const words = typeof notice === 'string' ? notice : 'bar' in notice ? notice.bar : notice.alert;
  return words.endsWith('！') ? words : words + reason;
}

function tell(notice: Exclude<Notice, false>, reason = '') {
  if (typeof notice === 'function') return notice(reason);
  const message = wordsOf(notice, reason);
  if (typeof notice === 'string') return new Promise<void>((read) => tellFirst(message, read, '系统提示'));
  if ('bar' in notice) refuse(message);
  else if (message) alert(message);
}
