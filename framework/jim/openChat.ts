import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { OrgFunc, UsUtils } from '#/framework/core/session';
import { imLoginOptions, imService } from '#/framework/function/imService';
import { JIMService } from '#/framework/jim/JIMService';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

/** The member's own sign-in opens the chat as well. */
const own = () => imLoginOptions({ user: OrgFunc.userId(), token: UsUtils.lgToken });
const isMember = () => !!UsUtils.lgToken && !!OrgFunc.userId();

/** The chat takes its place in the app. From here on it comes and goes with the member. */
export default function openChat() {
  Object.assign(imService, {
    login: JIMService.login.bind(JIMService),
    autoLogin: JIMService.autoLogin.bind(JIMService),
    jimLogin: JIMService.jimLogin.bind(JIMService),
    logout: JIMService.logout.bind(JIMService),
    sendText: JIMService.sendText.bind(JIMService),
  } satisfies Partial<typeof imService>);
  hooks.signedOut = () => JIMService.logout();
  deviceEvents.on(signInEvent, () => isMember() && JIMService.login(own()));
  if (isMember()) JIMService.autoLogin(own());
}
