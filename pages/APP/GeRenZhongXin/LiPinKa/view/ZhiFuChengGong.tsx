/*
 * Confirms a payment and leads on to the home page or the purchase record. The bar has its back
 * button turned off, so these two buttons are the ways on that the page itself draws.
 */
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { goHome } from '#/pages/shared/layout/goHome';
import { Outcome } from '#/pages/shared/layout/Outcome';
import { open } from '#/pages/shared/server/open';

/**
 * The page that pushes here must send this along. If nothing comes, the sentence is drawn without
 * a number; an amount of 0 is still written, since ?? replaces only null and undefined.
 */
export type Told = { payMoney: number };

/** 支付成功: a gift card is on its way. */
export default page<PageWith<{ told: Told }>>({
  pushes: {
    MbPushData_SicTtsMk: open('ShouYe', { unit: 'MmPs9nJG', navigationType: 'relaunch' }),
    MbPushData_GgIBgUx3: open('GouMaiJiLu', { navigationType: 'replace' }),
  },

  render() {
    return (
      <>
        <MbNavigationBar title="支付成功" showBack={false} />
        <MbScrollView>
          <Outcome heading="支付成功" text={`你已成功支付￥${this.getPushCustomData()?.payMoney ?? ''}元`}>
            <SideButton title="返回首页" onPress={() => goHome(this, 'MbPushData_SicTtsMk')} />
            <MainButton title="购买记录" push="MbPushData_GgIBgUx3" />
          </Outcome>
        </MbScrollView>
      </>
    );
  },
});
