import { StyleSheet, View } from 'react-native';
import { paleAccent } from '#/app/colors';
import { MainButton, SideButton } from '#/app/MainButton';
import { Icon5, MbNavigationBar, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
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
        <View style={styles.content}>
          <View style={styles.disc}>
            <Icon5 type="ii" name="time-outline" size={44} />
          </View>
          <Words size="large" strong style={styles.heading}>
            等待中
          </Words>
          <Words quiet>正在处理中…</Words>
          <Words quiet style={styles.text}>
            请在15分钟内完成付款，否则订单会被取消
          </Words>
        </View>
        <View style={styles.buttons}>
          <SideButton title="查看订单" push="MbPushData_orders" style={styles.button} />
          {/* The orders that wait to be paid stand in a list of their own. */}
          <MainButton title="重新支付" onPress={() => this.MbPushData_orders.push({ pageType: 1 })} style={styles.button} />
        </View>
      </>
    );
  },
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', marginTop: 56, paddingHorizontal: 24 },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 96,
    height: 96,
    borderRadius: 48,
    backgroundColor: paleAccent,
  },
  heading: { marginTop: 20, marginBottom: 8 },
  text: { marginTop: 4, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 16, marginTop: 60, paddingHorizontal: 24 },
  button: { flex: 1 },
});
