/*
 * Confirms a saved review and offers the orders or the home page. FaBiaoPingJia was replaced by
 * this page, so going back does not return to the form.
 */
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { goHome } from '#/pages/shared/layout/goHome';
import { Outcome } from '#/pages/shared/layout/Outcome';
import { open } from '#/pages/shared/server/open';

/** 评价成功 */
export default page({
  pushes: {
    MbPushData_xwEpNayw: open('WoDeDingDan/WoDeDingDan', { navigationType: 'replace' }),
    MbPushData_dXBbGtOH: open('ShouYe', { unit: 'MmPs9nJG', navigationType: 'relaunch' }),
  },

  // The orders replace this page, while the push home is declared as a relaunch and handed to
  // goHome by its id.
  render() {
    return (
      <>
        <MbNavigationBar title="发表评价" />
        <Outcome picture={require('#/app/resource/goodsScore1.png')} height={76} heading="评价成功">
          <SideButton title="查看订单" push="MbPushData_xwEpNayw" />
          <MainButton title="返回首页" onPress={() => goHome(this, 'MbPushData_dXBbGtOH')} />
        </Outcome>
      </>
    );
  },
});
