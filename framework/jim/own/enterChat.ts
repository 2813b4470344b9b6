import { uriconfig } from '#/framework/core/config';
import { acceptToken, keptSignIn, OrgFunc, UsUtils } from '#/framework/core/session';
import { md5 } from '#/framework/core/values/md5';
import { completeSignIn } from '#/framework/function/signIn/completeSignIn';
import { LoginFunc } from '#/framework/function/signIn/LoginFunc';
import { JIMService } from '#/framework/jim/JIMService';
import type { LoginAnswer, Refusal } from '#/framework/jim/link/JIMTransport';
import { JIMRequest } from '#/framework/jim/requests/JIMRequest';

/** How a sign-in has ended. `message` is the server's refusal or, when no line came about, a text of the app's. */
type Outcome = { ok: true; info: LoginAnswer } | { ok: false; info: { message?: Refusal | string } };

const prove = (user: string, password: string) =>
  new Promise<Outcome>((answer) => JIMService.login({ user, password: md5(password) }, (ok, info) => answer({ ok, info })));

/**
 * Signs in with an account of the chat. Its owner becomes the app's member, and comes into the chat as every member does.
 * Answers whether he is in, or why the server does not know him.
 */
export async function enterChat(user: string, password: string): Promise<{ ok: boolean; refusal?: Refusal | string }> {
  const { ok, info } = await prove(user, password);
  if (!ok) {
    // The failed attempt has ended the line of the member who is signed in to the app: he gets it back.
    if (UsUtils.lgToken) LoginFunc.jimLogin();
    return { ok, refusal: info.message ?? {} };
  }
  JIMService.logout();
  void acceptToken(info.token);
  const isIn = await new Promise<boolean>((answer) => completeSignIn(() => void keptSignIn.store(), answer));
  if (isIn) learnName().catch(() => {});
  return { ok: isIn };
}

/** Asks for the member's name in the chat, which may differ from his name in the app. */
async function learnName() {
  const userId = OrgFunc.userId();
  const asked = { curPage: 1, limit: 30, search: userId };
  const { data } = await JIMRequest.post(uriconfig.jim?.loadUser, asked);
  const own = data?.list?.find(({ fuserid }: any) => fuserid === userId);
  if (own && userId === OrgFunc.userId()) Object.assign(JIMService, { userXm: own.fusernameid, userInfo: own });
}
