import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { Nothing, type NothingProps } from '#/pages/shared/layout/Nothing';

/** Stands in every list without rows. The chat's lists say what is missing there. */
export default page<PageWith<{ props: NothingProps }>>({
  render() {
    return <Nothing {...this.props} />;
  },
});
