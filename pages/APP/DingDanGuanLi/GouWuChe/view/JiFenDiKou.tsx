import { StyleSheet, Text, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { PressArea } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { e9QDyS3H } from '../dataset/JiFenDiKou';
import handlers from '../func/JiFenDiKou';
import { TickMark } from './cart/Tick';

/** 积分抵扣: stands in the checkout, and says what the member's points take off its order. */
export default page({
  handlers,
  isReadOnly: true,
  datasets: { MbDataSet_egUgGc5a: { model: e9QDyS3H } },

  render() {
    const { owned, amount, isUsed } = this.state;
    const checkout = this.hostPage!;
    return (
      <View style={styles.panel}>
        <Text style={styles.title}>积分抵扣</Text>
        <View style={styles.line}>
          <Text style={styles.text}>可用积分数：{owned}</Text>
          <PressArea onPress={() => checkout.MbFloatLayout_QUbUj0MS.show()} style={styles.rules}>
            <Text style={styles.pale}>使用规则</Text>
          </PressArea>
        </View>
        <PressArea
          accessibilityRole="checkbox"
          aria-checked={isUsed}
          onPress={() => this.callEventFunc('use', !isUsed)}
          style={[styles.line, styles.choice]}
        >
          <Text style={styles.text}>
            可使用{amount * 100}积分 抵扣 <Text style={styles.money}>￥{amount}</Text>
          </Text>
          <TickMark isTicked={isUsed} />
        </PressArea>
        <MainButton title="确认" onPress={() => checkout.MbFloatLayout_oWIIjCHT.hide()} />
      </View>
    );
  },
});

const styles = StyleSheet.create({
  panel: { padding: 16, gap: 12 },
  title: { color: '#222', fontSize: 16, fontWeight: '600', textAlign: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { color: '#222', fontSize: 14 },
  rules: { height: 40, justifyContent: 'center' },
  pale: { color: '#999', fontSize: 13 },
  choice: { height: 48, paddingHorizontal: 12, borderRadius: 8, backgroundColor: '#f5f5f7' },
  money: { color: '#F5222D' },
});
