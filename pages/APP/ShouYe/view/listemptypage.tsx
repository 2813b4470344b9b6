import { page } from '#/framework/runtime/page/MbComponent';
import { Nothing } from '#/pages/shared/layout/Nothing';

/** Stands in every list without rows. */
export default page({
  render: () => <Nothing />,
});
