import { deviceEvents } from '#/framework/core/emitter';
import { hooks } from '#/framework/core/hooks';
import { OrgFunc, UsUtils } from '#/framework/core/session';
import { imLoginOptions, imService } from '#/framework/function/imService';
import { JIMService } from '#/framework/jim/JIMService';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

/** The member's own sign-in opens the chat as well, and goes on trying: nobody else would. */
function join() {
  const [user, token] = [OrgFunc.userId(), UsUtils.lgToken];
  if (user && token) JIMService.autoLogin(imLoginOptions({ user, token }));
}

/** The chat takes its place in the app. From here on it comes and goes with the member. */
export default function openChat() {
  Object.assign(imService, {
    login: JIMService.login.bind(JIMService),
    autoLogin: JIMService.autoLogin.bind(JIMService),
    logout: JIMService.logout.bind(JIMService),
    sendText: JIMService.sendText.bind(JIMService),
  } satisfies Partial<typeof imService>);
  hooks.signedOut = () => JIMService.logout();
  deviceEvents.on(signInEvent, join);
  join();
}
