import { deviceEvents } from '#/framework/core/emitter';
import { OrgFunc, signOutEvent, UsUtils } from '#/framework/core/session';
import { earlyTexts, imLoginOptions, imService } from '#/framework/function/imService';
import { JIMService } from '#/framework/jim/JIMService';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

/** The unsent texts of the member who was signed in last. */
let drafts = JIMService.chatTemp;

/** Signs in to the chat with the member's sign-in to the app, and keeps trying. */
function join() {
  const [user, token] = [OrgFunc.userId(), UsUtils.lgToken];
  if (!user || !token) return;
  JIMService.autoLogin(imLoginOptions({ user, token }));
  // A member who is back after his sign-in had ended finds his unsent texts again.
  if (UsUtils.former === user) JIMService.chatTemp = drafts;
}

function leave() {
  drafts = JIMService.chatTemp;
  JIMService.logout();
}

let isOpen = false;

/** Connects the chat with the app. From then on the chat signs in and out with the member. */
export default function openChat() {
  if (isOpen) return;
  isOpen = true;
  Object.assign(imService, {
    login: JIMService.login.bind(JIMService),
    autoLogin: JIMService.autoLogin.bind(JIMService),
    logout: JIMService.logout.bind(JIMService),
    sendText: JIMService.sendText.bind(JIMService),
  } satisfies typeof imService);
  deviceEvents.on(signOutEvent, leave);
  deviceEvents.on(signInEvent, join);
  join();
  for (const { from, text } of earlyTexts.splice(0)) if (from === OrgFunc.userId()) void JIMService.sendText(...text);
}
