import { page } from '#/framework/runtime/page/MbComponent';
import { EmptyList } from '#/pages/shared/EmptyList';

/** Stands in every list without rows. */
export default page({
  look: { pageBackgroundColor: 'transparent' },
  render: () => <EmptyList picture={require('#/app/resource/emptybg.png')}>暂无相关数据！~</EmptyList>,
});
