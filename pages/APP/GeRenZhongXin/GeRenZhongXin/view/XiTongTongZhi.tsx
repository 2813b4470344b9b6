import { confirmColor } from '#/app/colors';
import { MbNavigationBar } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';

/** 系统通知: there are none yet, and nothing to set. */
export default page({
  look: { pageBackgroundColor: 'white' },
  render: () => (
    <MbNavigationBar title="系统通知" rightItems={[{ id: 'MbNavMenuItem_siqonCOX', title: '设置', color: confirmColor }]} />
  ),
});
