/*
 * Shows the QR card of the group named in the params, with the id turned into a string so that a
 * numeric one works too.
 */
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { QRCard } from '#/framework/jim/people/QRCard';
import { page } from '#/framework/runtime/page/MbComponent';

/** A group's card. */
export default page({
  render() {
    const { groupId = '', groupName = '' } = this.getParams() ?? {};
    return (
      <JIMBaseScreen title="群二维码">
        <QRCard id={String(groupId)} name={groupName} isGroup hint="扫一扫上面的二维码图案，查看群聊" />
      </JIMBaseScreen>
    );
  },
});
