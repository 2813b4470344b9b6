/*
 * Lists what the member can do with his payment password. The loaded row shapes the menu: the
 * entry for setting one is there for every row, the one for cancelling only when `FtradePwd` holds
 * something. An entry names a key of `pushes`, which in turn names the page to open.
 */
import { StyleSheet } from 'react-native';
import { MbNavigationBar, Menu, MenuEntry } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { PaymentPassword } from '../dataset/WoDeQianBao';

/** 支付设置 */
export default page({
  datasets: { MbDataSet_GHfLnQFd: { model: PaymentPassword, action: 'autoAction', follows: 'wallet' } },
  pushes: {
    MbPushData_fOHl5S7D: { page: 'WoDeQianBaoSheZhiMiMa' },
    MbPushData_Qe9MVXfu: { page: 'WoDeQianBaoQuXiaoZhiFuMiMa' },
  },

  render: () => (
    <>
      <MbNavigationBar title="支付设置" />
      <OwnRecord dataset="MbDataSet_GHfLnQFd">
        {({ FtradePwd }: RowOf<typeof PaymentPassword>) => (
          <Menu style={styles.menu}>
            <MenuEntry title="设置交易密码" push="MbPushData_fOHl5S7D" />
            {FtradePwd && <MenuEntry title="取消交易密码" push="MbPushData_Qe9MVXfu" />}
          </Menu>
        )}
      </OwnRecord>
    </>
  ),
});

const styles = StyleSheet.create({ menu: { margin: 12 } });
