/*
 * Tells the member that a payment is still being processed, and offers ways on from there. With
 * the back button hidden, the title bar's button calls goBack itself. Both buttons below use one
 * push, which replaces this page; the main one adds a pageType so that the unpaid orders come up.
 */
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Outcome } from '#/pages/shared/layout/Outcome';
import type { Told as ToldOrders } from '#/pages/shared/layout/TabsPage';
import { open } from '#/pages/shared/server/open';

/** 等待付款 */
export default page({
  pushes: {
    MbPushData_orders: open('WoDeDingDan/WoDeDingDan', { navigationType: 'replace' }),
  },

  render() {
    return (
      <>
        <MbNavigationBar
          title="提交订单"
          showBack={false}
          rightItems={[{ title: '完成', onPress: () => this.goBack() }]}
        />
        <Outcome icon="time-outline" heading="等待中" text={'正在处理中…\n请在15分钟内完成付款，否则订单会被取消'}>
          <SideButton title="查看订单" push="MbPushData_orders" />
          {/* The orders that wait to be paid stand in a list of their own. */}
          <MainButton title="重新支付" onPress={() => this.MbPushData_orders.push<ToldOrders>({ pageType: 1 })} />
        </Outcome>
      </>
    );
  },
});
