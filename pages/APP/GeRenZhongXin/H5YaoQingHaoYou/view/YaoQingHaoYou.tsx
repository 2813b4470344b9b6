import { MbNavigationBar } from '#/framework/components';
import { MbWebView } from '#/framework/media/MbWebView';
import { showTab } from '#/framework/runtime/navigation/tabs';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers from '../func/YaoQingHaoYou';

const icon = { type: 'iconfont_pelv', name: 'icon-gongsi', size: 20 };

/** What the friends of a member see, within the app. */
export default page({
  handlers,
  render: () => (
    <>
      <MbNavigationBar
        title="Anvor之家"
        backgroundColor="white"
        leftItems={[{ icon, title: '分类', onPress: () => showTab('MbTabBarItem_SldgVmj2') }]}
      />
      <MbWebView id="MbWebView_Lg7Wl0YL" />
    </>
  ),
});
