import { StyleSheet, View } from 'react-native';
import { accentColor, paleGround } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { PressArea, TickMark, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { e9QDyS3H } from '../dataset/JiFenDiKou';
import handlers, { use } from '../func/JiFenDiKou';

/** 积分抵扣: stands in the checkout, and says what the member's points take off its order. */
export default page({
  handlers,
  datasets: { MbDataSet_egUgGc5a: { model: e9QDyS3H } },

  render() {
    const { owned, amount, isUsed } = this.state;
    const checkout = this.hostPage!;
    return (
      <View style={styles.panel}>
        <View style={styles.line}>
          <Words>可用积分数：{owned}</Words>
          <PressArea onPress={() => checkout.MbFloatLayout_QUbUj0MS.show()} style={styles.rules}>
            <Words quiet>使用规则</Words>
          </PressArea>
        </View>
        <PressArea
          accessibilityRole="checkbox"
          aria-checked={isUsed}
          onPress={() => use(this, !isUsed)}
          style={[styles.line, styles.choice]}
        >
          <Words style={styles.text}>
            可使用{amount * 100}积分 抵扣 <Words color={accentColor}>￥{amount}</Words>
          </Words>
          <TickMark isTicked={isUsed} />
        </PressArea>
        <MainButton title="确认" onPress={() => checkout.MbFloatLayout_oWIIjCHT.hide()} />
      </View>
    );
  },
});

const styles = StyleSheet.create({
  panel: { padding: 16, gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { flexShrink: 1 },
  rules: { minHeight: 44, justifyContent: 'center' },
  choice: { minHeight: 48, gap: 12, paddingHorizontal: 12, borderRadius: 8, backgroundColor: paleGround },
});
