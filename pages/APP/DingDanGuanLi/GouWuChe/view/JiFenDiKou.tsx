/*
 * Offers the member's points as a deduction in the checkout. The balance comes from this
 * component's own data set, while the upper limit and the choice itself live in the checkout that
 * is passed in. Pressing the row sends the checkout an amount in yuan, or 0 to take the points off
 * again.
 */
import { StyleSheet, View } from 'react-native';
import { paleGround, priceColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { PressArea, TickMark, Words } from '#/framework/components';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { PointsBalance } from '../dataset/JiFenDiKou';
import type { Checkout } from '../func/Checkout';

/**
 * Each prop may be absent: without a checkout the limit counts as 0 and a press does nothing.
 */
type PointsChoice = PageWith<{ props: { checkout?: Checkout; showRules?: () => void; close?: () => void } }>;

/** This many points are worth one yuan. */
const perYuan = 100;

/** 积分抵扣: stands in the checkout, and says what the member's points take off its order. */
export default page<PointsChoice>({
  datasets: { MbDataSet_egUgGc5a: { model: PointsBalance, action: 'autoAction' } },

  render() {
    const { checkout, showRules, close } = this.props;
    // No wallet row yet, or one without points, counts as 0.
    const owned = Number(this.MbDataSet_egUgGc5a.data[0]?.Fpoints ?? 0);
    // Whole yuan only, and no more than the checkout allows. With 1234 points and a limit of 8,
    // 1234 / 100 is cut to 12, the smaller value 8 wins, and the row offers 800 points for ￥8.
    const money = Math.min(checkout?.mostPoints ?? 0, Math.trunc(owned / perYuan));
    // Read from the bill, not kept here, so the tick cannot disagree with what the checkout
    // charges.
    const isUsed = !!checkout?.bill.points;
    return (
      <View style={styles.panel}>
        <View style={styles.line}>
          <Words>可用积分数：{owned}</Words>
          <PressArea onPress={showRules} style={styles.rules}>
            <Words quiet>使用规则</Words>
          </PressArea>
        </View>
        <PressArea
          accessibilityRole="checkbox"
          aria-checked={isUsed}
          onPress={() => checkout?.usePoints(isUsed ? 0 : money)}
          style={[styles.line, styles.choice]}
        >
          <Words style={styles.text}>
            可使用{money * perYuan}积分 抵扣 <Words color={priceColor}>￥{money}</Words>
          </Words>
          <TickMark isTicked={isUsed} />
        </PressArea>
        <MainButton title="确认" onPress={close} />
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
