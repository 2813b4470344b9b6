import { StyleSheet, View } from 'react-native';
import { MainButton } from '#/app/MainButton';
import { MbListView, MbNavigationBar, Tick, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/Foot';
import { LfsT4WOO } from '../dataset/DingDanQuXiao_QuXiaoYuanYin';
import { gN6ib4TS } from '../dataset/WoDeDingDan';
import handlers, { submit } from '../func/DingDanQuXiao';

/** 取消订单 */
export default page({
  handlers,
  look: { pageBackgroundColor: '#f5f5f7' },
  datasets: {
    MbDataSet_mfdIDxoE: { model: LfsT4WOO, action: 'autoAction' },
    MbDataSet_i956d2PV: { model: gN6ib4TS, zcQuery: true },
  },

  render() {
    const { toBuyCar = true, isDone } = this.state;
    return (
      <>
        <MbNavigationBar title="取消订单" />
        <View style={styles.content}>
          <Words quiet style={styles.question}>
            请选择取消的原因，可帮助我们改进
          </Words>
          <MbListView
            id="MbListView_xLqUEJr4"
            dataset="MbDataSet_mfdIDxoE"
            singleSelect
            selectIconLocation="right"
            showSeparatorLine
            hiddenFootText
            item={Reason}
            style={styles.reasons}
          />
          <Tick text="提交后将本单商品放回购物车" isTicked={toBuyCar} onChange={(isTicked) => this.setState({ toBuyCar: isTicked })} />
        </View>
        <Foot>
          <MainButton title="提交" disabled={isDone} onPress={() => submit(this)} />
        </Foot>
      </>
    );
  },
});

const Reason = ({ FC1 }: RowOf<typeof LfsT4WOO>) => (
  <View style={styles.reason}>
    <Words>{FC1}</Words>
  </View>
);

const styles = StyleSheet.create({
  content: { flex: 1 },
  question: { padding: 16, paddingBottom: 12 },
  reasons: { flexGrow: 0, marginHorizontal: 12, borderRadius: 12, backgroundColor: 'white' },
  reason: { minHeight: 52, justifyContent: 'center', paddingLeft: 16, paddingRight: 56 },
});
