import { page } from '#/framework/runtime/page/MbComponent';
import handlers from '../func/ShangPinXiangQing';
import ShangPinXiangQing from './ShangPinXiangQing';

/** A frame around the goods page. */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white' },
  render: () => <ShangPinXiangQing style={{ flex: 1 }} />,
});
