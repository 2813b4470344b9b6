import { StyleSheet } from 'react-native';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { Paid } from '#/pages/shared/paying/Paid';

/** 支付成功: a gift card is on its way. */
export default page({
  pushes: {
    MbPushData_SicTtsMk: open('ShouYe', { unit: 'MmPs9nJG', navigationType: 'relaunch' }),
    MbPushData_GgIBgUx3: open('GouMaiJiLu', { navigationType: 'replace' }),
  },

  render() {
    return (
      <>
        <MbNavigationBar title="支付成功" showBack={false} />
        <MbScrollView>
          <Paid money={String(this.getPushCustomData()?.payMoney ?? '')}>
            <SideButton title="返回首页" push="MbPushData_SicTtsMk" style={styles.button} />
            <MainButton title="购买记录" push="MbPushData_GgIBgUx3" style={styles.button} />
          </Paid>
        </MbScrollView>
      </>
    );
  },
});

const styles = StyleSheet.create({ button: { flex: 1 } });
