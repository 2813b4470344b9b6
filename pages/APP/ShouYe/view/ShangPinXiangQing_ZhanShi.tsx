import { handlers } from '#/framework/runtime/handlers';
import { page } from '#/framework/runtime/MbComponent';
import ShangPinXiangQing from './ShangPinXiangQing';

/** A frame around the goods page. */
export default page({
  handlers: handlers({
    setShareTitle(title) {
      this.ShareTitle = title;
    },
  }),
  look: { useSafeArea: true },
  render: () => <ShangPinXiangQing style={{ flex: 1 }} />,
});
