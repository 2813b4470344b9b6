import { PayError, payThrough, type PayOrder } from './payment';
import { standIn } from './standIns';

/** The codes of WeChat's answers. */
const codes = { done: 0, cancelled: -2, failed: -3, refused: -4, missing: -5 };
type Outcome = keyof typeof codes;

export interface WeChatAnswer {
  errCode: number;
  code?: string;
  state?: string;
}

/** What a page shares. A card has a title, a text and a picture; the other fields are for WeChat. */
export type ShareRecord = Record<string, any>;

/** Whether "not installed" was chosen in a dialog: the next question whether WeChat is there is answered with no. */
let missing = false;

async function askWeChat(title: string, card: ShareRecord, yes: string, more: Outcome[] = []) {
  const { askProvider } = await import('./providerDialog');
  const labels = { done: yes, refused: '拒绝', failed: '失败', missing: '未安装微信', cancelled: '取消' };
  const offered: Outcome[] = ['done', ...more, 'failed', 'missing', 'cancelled'];
  const { text, description, thumbImageUrl, imageUrl } = card;
  const answer = await askProvider({
    provider: 'wechat',
    title,
    card: { title: card.title ?? text, description, picture: thumbImageUrl ?? imageUrl },
    answers: offered.map((value) => ({ value, label: labels[value] })),
  });
  if (answer === 'missing') missing = true;
  return answer;
}

const share = (name: string) => (record: ShareRecord) =>
  standIn<WeChatAnswer>(`wechat.${name}`, [record], async () => ({
    errCode: codes[await askWeChat('分享到微信', record, '发送')],
  }));

/** A stand-in for the WeChat SDK, with the SDK's own calls and answers. */
export const wechat = {
  registerApp: (appId: string, universalLink: string) =>
    standIn('wechat.registerApp', [appId, universalLink], () => true),

  isWXAppInstalled: () =>
    standIn('wechat.isWXAppInstalled', [], () => {
      const installed = !missing;
      missing = false;
      return installed;
    }),

  /** Asks the member to sign in with WeChat. `errCode` 0 brings the `code` that the server takes. */
  sendAuthRequest: (scope: string, state: string) =>
    standIn<WeChatAnswer>('wechat.sendAuthRequest', [scope, state], async () => {
      const wish = { title: '申请使用你的昵称和头像' };
      const answer = await askWeChat('微信登录', wish, '允许', ['refused']);
      if (answer === 'failed' || answer === 'missing') throw new Error('微信登录失败');
      // The part before the dot names the WeChat account; the rest makes the code good for one use.
      const code = `wechat-member.${Math.random().toString(36).slice(2)}`;
      return answer === 'done' ? { errCode: 0, code, state } : { errCode: codes[answer] };
    }),

  /** Resolves when paid; a cancelled payment rejects with `errMsg` "requestPayment:fail cancel". */
  async pay(order: PayOrder) {
    const outcome = await payThrough('wechat', order);
    if (outcome === 'cancelled') throw new PayError('requestPayment:fail cancel');
    if (outcome === 'failed') throw new PayError('requestPayment:fail');
    return { errMsg: 'requestPayment:ok' };
  },

  shareText: share('shareText'),
  shareImage: share('shareImage'),
  shareLocalImage: share('shareLocalImage'),
  shareFile: share('shareFile'),
  shareVideo: share('shareVideo'),
  shareWebpage: share('shareWebpage'),
  shareMiniProgram: share('shareMiniProgram'),

  launchMiniProgram: (record: ShareRecord) =>
    standIn<WeChatAnswer>('wechat.launchMiniProgram', [record], async () => {
      const card = { title: record.userName, description: record.path };
      return { errCode: codes[await askWeChat('打开小程序', card, '打开')] };
    }),
};
