import { getGlobalValue, setGlobalValue } from '#/framework/core/globals';
import { t } from '#/framework/core/i18n';
import type { FuncReply } from '#/framework/core/request';
import { OrgFunc } from '#/framework/core/session';
import { recordIn } from '#/framework/core/values/record';
import { refuse, tellFirst } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { Told as ToldActivity } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/func/HuoDongZhongXin_XianXiaXiangQing';
import { isSignedIn, whenSignedIn } from '#/pages/shared/member/member';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { callService } from '#/pages/shared/server/callUnit';

/** What the shop's QR codes say. */
type Code =
  | { type: 'shareshopcart'; shareShopId: string; shareUserId: string }
  | { type: 'activitiesmemeber'; FNUMBER: string };

/** Keeps the code, and asks for the sign-in that it needs. Afterwards the home page takes the code up. */
function askForSignIn(page: MbComponent, text: string) {
  setGlobalValue('QRCodeCache', text);
  page.navigateToLogin();
}

/** The server's answer to a code; undefined after a refusal, which the message bar has shown. */
async function send(page: MbComponent, service: string, QRCodeText: string): Promise<FuncReply | undefined> {
  try {
    return await page.whileBusy(() => callService(service, { QRCodeText }));
  } catch (refusal) {
    if ((refusal as FuncReply).status === 1401) askForSignIn(page, QRCodeText);
    return undefined;
  }
}

/** The home page's scanner: carts that other members share, and sign-ups for activities. */
export const scanHandlers = handlers({
  onPress_BvBtGEjD() {
    whenSignedIn(this, () => this.scanCode((text) => parseCode(this, text)));
  },
});

/** Takes up the code that waits for a sign-in. It is forgotten before it is sent: a lost answer orders nothing twice. */
export function parseWaitingCode(page: MbComponent) {
  const text = getGlobalValue('QRCodeCache');
  setGlobalValue('QRCodeCache', '');
  if (text) void parseCode(page, text);
}

function parseCode(page: MbComponent, text: string) {
  const code = recordIn<Code>(text);
  // The scanner also reads other codes, such as friends' cards and the bars on goods.
  if (code?.type !== 'shareshopcart' && code?.type !== 'activitiesmemeber')
    return refuse('商品数据为空，请确认扫描的二维码是否正确', t('common_hint'));
  if (!isSignedIn()) return askForSignIn(page, text);
  if (code.type === 'activitiesmemeber') return signUp(page, text, code.FNUMBER);
  if (code.shareUserId === OrgFunc.userId()) return refuse('请不要扫描自己分享的二维码！', t('common_hint'));
  return orderSharedCart(page, text);
}

/** The server makes an order of what is in the shared cart. */
async function orderSharedCart(page: MbComponent, text: string) {
  const reply = await send(page, 'shareshopcartqrcode', text);
  if (reply?.status === 500) refuse(reply.msg, t('common_hint'));
  if (reply?.status !== 200) return;
  changed('orders');
  if (reply.dataPack.isRefresh) void page.MbDataSet_QLfwZMGH.reload();
  await page.MbPushData_Ty6lmlyo.push<ToldOrder>({ FNUMBER: reply.dataPack.orderNo });
}

/** Signs the member up for an activity. */
async function signUp(page: MbComponent, text: string, FNUMBER: string) {
  const reply = await send(page, 'activitiesmemeberqrcode', text);
  const tell = (message: string) => tellFirst(message, () => page.MbPushData_FrrmheT3.push<ToldActivity>({ FNUMBER }));
  if (reply?.status === 200) return tell('活动报名成功！');
  if (reply?.status !== 500) return;
  if (reply.msg?.includes('不能重复报名')) tell('该活动您已经报名，不能重复报名！');
  else refuse(reply.msg, t('common_hint'));
}
