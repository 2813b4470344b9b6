/*
 * Shows the total of the received gift cards above the list of them, from two datasets that both
 * follow 'wallet', so a claimed card concerns the sum as well as the rows. The total is the list's
 * header and scrolls with it. List and claim button carry ids whose endings, IZD4k6Af and
 * S4HsSNW5, recur in the handler names onRefresh_ and onPress_; keep them in step.
 */
import { StyleSheet, View } from 'react-native';
import { darkVeil } from '#/app/colors';
import { MbListView, Touchable, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { GivenCard } from '#/pages/shared/giftCards/GivenCard';
import { Price } from '#/pages/shared/goods/Price';
import { HeadBar } from '#/pages/shared/layout/HeadBar';
import { HeadGround } from '#/pages/shared/layout/HeadGround';
import { ReceivedGiftCards, ReceivedGiftTotal } from '../dataset/WoDeLiPinKa';
import handlers from '../func/WoDeLiPinKa';
import { NoCards } from './card/NoCards';

/** 我的礼品卡: cards that others have given to the member. */
export default page({
  handlers,
  look: { statusBarStyle: 'light-content' },
  datasets: {
    MbDataSet_SakWZCSS: { model: ReceivedGiftTotal, action: 'autoAction', follows: 'wallet' },
    MbDataSet_CaRI06RC: { model: ReceivedGiftCards, action: 'autoAction', follows: 'wallet' },
  },
  pushes: {
    MbPushData_Y8CEOXHQ: { page: 'LiPinKa' },
    MbPushData_qeue3CAc: { page: 'GouMaiJiLu' },
  },

  render() {
    // Only the first row is used. A sum that is there wins whatever the standing, so 120 stays 120
    // during a reload. A missing, null or zero sum falls through to the standing: 0 once it is
    // 'here', a dash before that.
    const { data: sums, standing } = this.MbDataSet_SakWZCSS;
    // Until the total has come, it is unknown, and not 0.
    const total = sums[0]?.sum || (standing === 'here' ? 0 : '—');
    return (
      <>
        <HeadBar
          title="我的礼品卡"
          allPullDown
          rightItems={[
            { title: '礼品卡', icon: { type: 'ii', name: 'gift-outline' }, push: 'MbPushData_Y8CEOXHQ' },
            { title: '购买记录', icon: { type: 'ii', name: 'receipt-outline' }, push: 'MbPushData_qeue3CAc' },
          ]}
        />
        <MbListView
          id="MbListView_IZD4k6Af"
          dataset="MbDataSet_CaRI06RC"
          refreshable
          pagination
          hiddenFootText
          header={
            <View style={styles.total}>
              <HeadGround scrolls />
              <Words color="white">我的礼品卡总额（元）</Words>
              <Price money={String(total)} size={32} color="white" />
            </View>
          }
          item={ReceivedCard}
          renderEmptyView={() => <NoCards buy="MbPushData_Y8CEOXHQ" />}
          contentContainerStyle={styles.list}
        />
      </>
    );
  },
});

/**
 * The claim button exists only while Fstate is '2'. Claiming sets '3', so the condition fails at
 * the next drawing and the card cannot be claimed again from here. A card without a giver's name
 * is shown as from someone unknown.
 */
const ReceivedCard = ({ Fimg, Fmoney, SYS_FOPERATORNAME, fftime, Fstate }: RowOf<typeof ReceivedGiftCards>) => (
  <GivenCard picture={Fimg} money={Fmoney} name={SYS_FOPERATORNAME || '未知'} time={fftime}>
    {Fstate === '2' && (
      <Touchable id="MbGridRow_S4HsSNW5" style={styles.waiting}>
        <Words color="white" strong>
          待领取
        </Words>
      </Touchable>
    )}
  </GivenCard>
);

/**
 * The claim button is placed absolutely, so it lies over the card and adds no height to the row.
 * Its radius of 22 is half its least height of 44, which gives round ends.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: 12 },
  total: { alignItems: 'center', gap: 4, paddingVertical: 12 },
  waiting: {
    position: 'absolute',
    bottom: 12,
    alignSelf: 'center',
    minWidth: 96,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: darkVeil,
  },
});
