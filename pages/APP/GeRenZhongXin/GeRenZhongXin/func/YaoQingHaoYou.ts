/*
 * Lets a member invite others by a WeChat share, a copied link or a QR code. All three carry his
 * user id, so each waits for `whenSignedIn` and builds the link inside the callback, when the id
 * is known.
 */
import { OrgFunc } from '#/framework/core/session';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import { invitationLink } from '#/pages/shared/invitations/invitationLink';
import { whenSignedIn } from '#/pages/shared/member/member';
import { mobileResource } from '#/pages/shared/server/mobileResource';
import { copy } from '#/pages/shared/sharing/Copy';
import { miniPage, shareToWeChat } from '#/pages/shared/sharing/shareToWeChat';

/** A guest's link would name nobody: he signs in first. */
const ownLink = () => invitationLink(OrgFunc.userId());

export default handlers({
  /** "分享" */
  onPress_Q3iLk56N() {
    return whenSignedIn(this, () =>
      shareToWeChat({
        title: '邀请好友',
        description: '@你，送你一份新人礼包，点击领取福利！',
        webpageUrl: ownLink(),
        path: miniPage('GeRenZhongXin/H5YaoQingHaoYou/view/H5YaoQingHaoYou', { referrer: OrgFunc.userId() }),
        thumbImageUrl: mobileResource('WoDe/share_wexi.png?t=202401017'),
      }),
    );
  },

  /** "立即邀请，拿奖励" */
  onPress_L23qlqtY() {
    return whenSignedIn(this, () => copy(ownLink()));
  },

  /** "查看我的二维码" */
  onPress_fxYjRo2Y() {
    return whenSignedIn(this, () => {
      // The code gets its value before the layout shows it, and anew at each press, since another
      // member may have signed in.
      this.MbQRCode_FBCdqsmu.setValue(ownLink());
      this.MbFloatLayout_Ld7bWiuK.show();
    });
  },

  /** "保存二维码至相册" */
  onPress_qxFt9WoA() {
    // Makes no link of its own: it saves the code as `onPress_fxYjRo2Y` has set it.
    askFirst('是否保存二维码至相册？', () => this.MbQRCode_FBCdqsmu.saveQrToDisk());
  },
});
