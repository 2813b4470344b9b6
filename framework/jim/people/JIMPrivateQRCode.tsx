/*
 * Shows the QR card of the user named in the page's parameters, or the member's own card when they
 * name nobody.
 */
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { QRCard } from '#/framework/jim/people/QRCard';
import { page } from '#/framework/runtime/page/MbComponent';

/** The member's card. */
export default page({
  render() {
    // Each default fills in by itself, and only for a value that is undefined.
    const { userId = JIMConfig.userId(), userName = JIMConfig.userName() } = this.getParams() ?? {};
    return (
      <JIMBaseScreen title="我的二维码">
        <QRCard id={userId} name={userName} hint="扫一扫上面的二维码图案，加我为朋友" />
      </JIMBaseScreen>
    );
  },
});
