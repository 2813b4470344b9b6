import { HeadTabs } from '#/framework/jim/own/HeadTabs';
import { page } from '#/framework/runtime/page/MbComponent';

/** 微聊: talks, and the friends whom the shop knows of. */
export default page({
  render: () => (
    <HeadTabs
      id="MbTabs_HfqaAVwR"
      tabs={[
        { id: 'MbTabsItem_XTUFoBtk', title: '交流', page: 'LiaoTianXiaoXi' },
        { id: 'MbTabsItem_nUhAdW3j', title: '通讯录', page: 'HaoYouLieBiao' },
      ]}
    />
  ),
});
