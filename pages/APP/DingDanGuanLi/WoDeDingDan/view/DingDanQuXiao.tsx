/*
 * Asks why an order is to be cancelled and hands the page to `submit`. The reasons come from a
 * data set of their own, and the chosen one is kept in the page's state as `cancelNote`. The page
 * that opens this one tells the order's number, its state and whether it is for gift boxes.
 */
import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbCheckBox, MbNavigationBar, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Choices } from '#/pages/shared/layout/Choices';
import { Foot } from '#/pages/shared/layout/Foot';
import { CancelReasons } from '../dataset/DingDanQuXiao_QuXiaoYuanYin';
import { MyOrders } from '../dataset/WoDeDingDan';
import { submit, type Cancellation } from '../func/DingDanQuXiao';

/** 取消订单 */
export default page<Cancellation>({
  datasets: {
    MbDataSet_mfdIDxoE: { model: CancelReasons, action: 'autoAction' },
    MbDataSet_i956d2PV: { model: MyOrders, zcQuery: true },
  },

  // The choice goes through the state: a tap sets `cancelNote`, and the new render hands it back
  // to the list as the chosen one. The box for the cart depends on the FGIFT that was told, and
  // shows when nothing was told. `isDone` locks the button, so that a finished cancellation is not
  // sent again.
  render() {
    const { cancelNote, isDone } = this.state;
    return (
      <>
        <MbNavigationBar title="取消订单" />
        <View style={styles.content}>
          <Words quiet style={styles.question}>
            请选择取消的原因，可帮助我们改进
          </Words>
          <Choices
            dataset="MbDataSet_mfdIDxoE"
            field="FC1"
            chosen={cancelNote}
            onChoose={(chosen) => this.setState({ cancelNote: chosen })}
          />
          {/* Gift boxes are claimed, and no cart takes them. */}
          {!this.getPushCustomData()?.FGIFT && (
            <MbCheckBox id="MbCheckBox_b4hTkNw9" text="提交后将本单商品放回购物车" checked style={styles.toCart} />
          )}
        </View>
        <Foot>
          <MainButton title="提交" disabled={isDone} onPress={() => submit(this)} />
        </Foot>
      </>
    );
  },
});

/**
 * The content takes the height that is left, which keeps the foot below it.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  question: { padding: 16, paddingBottom: 12 },
  toCart: { marginHorizontal: 16 },
});
