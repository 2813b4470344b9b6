import { page } from '#/framework/runtime/page/MbComponent';
import { Nothing } from '#/pages/shared/Nothing';

/** Stands in every list without rows. */
export default page({
  look: { pageBackgroundColor: 'transparent' },
  render: () => <Nothing />,
});
