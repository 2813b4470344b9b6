import { MbNavigationBar } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Rules } from '#/pages/shared/invitations/Rules';

/** 活动规则 as a page of their own. No page opens it: those that invite show the rules in a sheet. */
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
