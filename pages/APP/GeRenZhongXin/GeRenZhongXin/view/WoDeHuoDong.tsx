/*
 * Lists the activities that the member has joined, with payment state and check-ins, and leads on
 * from each. Fstate steers a card: it picks the progress text and decides which button is drawn,
 * if any. An empty list offers the way to the activities on show instead.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentColor, inkColor } from '#/app/colors';
import { SmallButton } from '#/app/MainButton';
import { MbListView, MbNavigationBar, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { page } from '#/framework/runtime/page/MbComponent';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Nothing } from '#/pages/shared/layout/Nothing';
import type { Told } from '#/pages/shared/layout/TabsPage';
import { open } from '#/pages/shared/server/open';
import { MyActivities } from '../dataset/WoDeHuoDong';

type OwnActivity = RowOf<typeof MyActivities>;

/** 我的活动: activities that the member takes part in from home, day by day. */
export default page({
  datasets: { MbDataSet_G6vfqdG5: { model: MyActivities, action: 'autoAction', follows: 'activities' } },
  pushes: {
    MbPushData_Tddi2iMh: open('JianKangShangCheng_HuoDongZhiFu'),
    MbPushData_fVRoKgPD: open('WoDeHuoDong_DaKaXiangQing'),
    MbPushData_all: open('HuoDongZhongXinQuanBu'),
  },

  // A method and not an arrow function, because look needs the page as `this` to reach its push.
  // The arrow function inside keeps that `this` when the button calls it later.
  render() {
    // Leads to the online activities: offline ones are not listed here, even when the member takes part.
    const look = () => this.MbPushData_all.push<Told>({ pageType: 1 });
    return (
      <>
        <MbNavigationBar title="我的活动" />
        <MbListView
          dataset="MbDataSet_G6vfqdG5"
          refreshable
          pagination
          item={ActivityCard}
          renderEmptyView={() => <Nothing button={{ title: '看看活动', onPress: look }}>还没有参加活动</Nothing>}
        />
      </>
    );
  },
});

/** An activity that the member has paid for is done after thirty check-ins. */
const progressOf = ({ Fstate, Fcount }: OwnActivity) =>
  Fstate !== '已支付' ? Fstate : Number(Fcount) < 30 ? '进行中' : '已完成';

/**
 * The state decides the button. 已支付 gives 查看, which opens the check-ins; 已退还 gives none, as
 * nothing is left to pay or to see; any other state gives 去支付. The two conditions exclude each
 * other, so a card has one button at most. The progress text follows the same field: a paid
 * activity with 29 check-ins reads 进行中, with 30 it reads 已完成, and an unpaid one repeats its state.
 */
const ActivityCard = (activity: OwnActivity) => {
  // The activity is taken apart here and not in the parameter list, since progressOf needs it
  // whole.
  const { Fimg3, Fname, Fmoney, Fstate, FstartTime, Fcount } = activity;
  return (
    <Card listed style={styles.card}>
      <GoodsPicture picture={Fimg3} style={styles.picture} />
      <View style={styles.content}>
        <View style={styles.line}>
          <Words size="medium" strong numberOfLines={2} style={styles.name}>
            {Fname}
          </Words>
          <Words size="small" color={accentColor}>
            {progressOf(activity)}
          </Words>
        </View>
        <View style={styles.foot}>
          <View style={styles.facts}>
            <Fact label="体验金">
              <Price money={String(Fmoney ?? 0)} size={14} color={inkColor} />
            </Fact>
            <Fact label="支付状态">{Fstate}</Fact>
            <Fact label="首次打卡">{FstartTime || '暂无'}</Fact>
            <Fact label="累计打卡">{Fcount ?? 0}次</Fact>
          </View>
          {Fstate === '已支付' && <SmallButton title="查看" isMain push="MbPushData_fVRoKgPD" />}
          {Fstate !== '已支付' && Fstate !== '已退还' && <SmallButton title="去支付" isMain push="MbPushData_Tddi2iMh" />}
        </View>
      </View>
    </Card>
  );
};

/**
 * Children are placed inside Words, so a caller passes text, or something that can stand within
 * text, as the price does.
 */
const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.fact}>
    <Words size="small" quiet>
      {label}
    </Words>
    <Words size="small">{children}</Words>
  </View>
);

/**
 * The facts keep 8 free below them, which separates them from a button that has wrapped to the
 * next line. The foot takes the same 8 back with its negative margin, so without a button the two
 * cancel out and the card grows no taller. Change both or neither.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12 },
  picture: { width: 96, alignSelf: 'flex-start', borderRadius: 8 },
  content: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { flex: 1 },
  // Large words leave the button no room beside them: it stands below.
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', justifyContent: 'flex-end', marginBottom: -8 },
  facts: { flexGrow: 1, maxWidth: '100%', gap: 2, marginBottom: 8 },
  fact: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
});
