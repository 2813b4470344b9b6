import { StyleSheet, View } from 'react-native';
import { MainButton, SideButton } from '#/app/MainButton';
import { MbNavigationBar, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';

/** 评价成功 */
export default page({
  pushes: {
    MbPushData_xwEpNayw: open('WoDeDingDan/WoDeDingDan', { navigationType: 'replace' }),
    MbPushData_dXBbGtOH: open('ShouYe', { unit: 'MmPs9nJG', navigationType: 'relaunch' }),
  },

  render: () => (
    <>
      <MbNavigationBar title="发表评价" />
      <View style={styles.content}>
        <View style={styles.picture}>
          <Picture source={require('#/app/resource/goodsScore1.png')} resizeMode="contain" />
        </View>
        <Words size="large" strong>
          评价成功
        </Words>
        <View style={styles.buttons}>
          <SideButton title="查看订单" push="MbPushData_xwEpNayw" style={styles.button} />
          <MainButton title="返回首页" push="MbPushData_dXBbGtOH" style={styles.button} />
        </View>
      </View>
    </>
  ),
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 20, paddingTop: 50, paddingHorizontal: 24 },
  picture: { width: 96, height: 76 },
  buttons: { flexDirection: 'row', gap: 16, alignSelf: 'stretch', marginTop: 30 },
  button: { flex: 1 },
});
