import { MbNavigationBar } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Rules } from '#/pages/shared/invitations/Rules';

/** 活动规则 on a page of their own. No page opens it: the pages for inviting friends show the rules in a sheet. */
export default page({
  render() {
    return (
      <>
        <MbNavigationBar title="活动规则" />
        <Rules close={() => this.goBack()} />
      </>
    );
  },
});
