/*
 * Once mounted, loads the web view with the link built from the `referrer` param; without params
 * the referrer is empty.
 */
import { alert } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import { invitationLink } from '#/pages/shared/invitations/invitationLink';

export default handlers({
  /** Who has invited stands over the page first. */
  __didMount_YaoQingHaoYou() {
    const { referrer = '' } = this.getParams() ?? {};
    alert(referrer);
    this.MbWebView_Lg7Wl0YL.loadUrl(invitationLink(referrer));
  },
});
