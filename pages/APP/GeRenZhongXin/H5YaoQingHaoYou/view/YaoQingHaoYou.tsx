/*
 * Shows the invitation link of the referrer in the page's params in a web view, under a head bar
 * whose left item leads to a tab of the app.
 */
import { MbWebView } from '#/framework/media/MbWebView';
import { showTab } from '#/framework/runtime/navigation/tabs';
import { page } from '#/framework/runtime/page/MbComponent';
import { invitationLink } from '#/pages/shared/invitations/invitationLink';
import { HeadBar } from '#/pages/shared/layout/HeadBar';

const icon = { type: 'iconfont_pelv', name: 'icon-gongsi', size: 20 };

/** The page that a member's friends see, shown within the app. */
export default page({
  look: { statusBarStyle: 'light-content' },

  render() {
    // The page may be opened without params, hence the `?.`: the link is then built from
    // undefined.
    return (
      <>
        <HeadBar title="Anvor之家" leftItems={[{ icon, title: '分类', onPress: () => showTab('MbTabBarItem_SldgVmj2') }]} />
        <MbWebView source={{ uri: invitationLink(this.getParams()?.referrer) }} />
      </>
    );
  },
});
