import { StyleSheet } from 'react-native';
import { MbNavigationBar, MbScrollView, Words } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Card } from '#/pages/shared/Card';
import { OrderInfo } from '../../WoDeDingDan/view/detail/OrderInfo';
import { ZBjGEPI2 } from '../dataset/ShouHouXiangQing';
import { orderOf, type Case } from '../func/cases';
import handlers from '../func/ShouHouXiangQing';
import { Goods } from './parts/Goods';
import { Pushed } from './parts/Pushed';

/** 售后详情 */
export default page({
  handlers,
  look: { pageBackgroundColor: '#f5f5f7' },
  datasets: {
    MbDataSet_FAMMCbWp: { model: ZBjGEPI2, zcQuery: true },
  },

  render() {
    const shown: Case | undefined = this.state.shown;
    return (
      <>
        <MbNavigationBar title="售后详情" />
        {shown ? (
          <MbScrollView contentContainerStyle={styles.content}>
            <Card>
              <Words size="medium" strong numberOfLines={1}>{`${shown.Fconsignee_MN ?? ''}  ${shown.Fphone_MN ?? ''}`}</Words>
              <Words quiet numberOfLines={2}>
                {shown.SQ_ADDRESS}
              </Words>
            </Card>
            <Goods title="商品信息" lines={shown.GswAL0JP} />
            <OrderInfo order={orderOf(shown)} />
          </MbScrollView>
        ) : (
          <Pushed missing="售后单不存在或已删除" />
        )}
      </>
    );
  },
});

const styles = StyleSheet.create({ content: { gap: 12, padding: 12 } });
