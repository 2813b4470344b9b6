/*
 * Lays out a withdrawal form with a bank card, an amount and a button. The card, its number and
 * the balance of 1000.00 are fixed words in the markup, and the page has no handlers, datasets or
 * pushes. The amount typed therefore stays inside the input.
 */
import { StyleSheet, View } from 'react-native';
import { alipayColor, faintColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { Icon5, MbNavigationBar, MbScrollView, MbTextInput, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';

/** 提现: sends nothing. Money leaves the wallet by 退卡申请. */
export default page({
  render: () => (
    <>
      <MbNavigationBar title="提现" />
      <MbScrollView contentContainerStyle={styles.content}>
        <Card style={styles.row}>
          <Icon5 type="iconfont_pelv" name="icon-zhifubao" size={28} color={alipayColor} />
          <View style={styles.grow}>
            <Words size="medium">中国银行储蓄卡 (******* 1234)</Words>
            <Words size="small" quiet>
              到账银行卡
            </Words>
          </View>
          <Icon5 systemIcon="arrowRight" size={15} color={faintColor} />
        </Card>
        <Card title="提现金额">
          <View style={styles.row}>
            <Words size="large" strong>
              ￥
            </Words>
            <MbTextInput placeholder="输入金额" showClear={false} style={styles.input} />
          </View>
          <Words quiet>可用余额 ￥1000.00</Words>
        </Card>
      </MbScrollView>
      <Foot>
        <MainButton title="提现" />
      </Foot>
    </>
  ),
});

/**
 * `row` serves both the bank card and the amount line, so a change to its gap moves both. That gap
 * of 8 already parts the input from the ￥, hence its left padding of 0. `grow` takes the width
 * between the two icons and so keeps the arrow at the right edge.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1, gap: 2 },
  input: { flex: 1, paddingLeft: 0 },
});
