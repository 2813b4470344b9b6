/*
 * Shows the periods of an instalment plan as cards that fold open, with buttons to pay one period
 * or all the unpaid ones. The buttons do not pay yet: `renew` and `payRest` ask first, then note
 * the chosen part on the page and open the sheet, whose `pay` reads it. `payMembership` reports a
 * payment as a change of 'wallet', the event that the dataset follows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { inkColor, quietColor } from '#/app/colors';
import { MainButton, SmallButton } from '#/app/MainButton';
import { Icon5, MbListView, MbNavigationBar, PressArea, Words } from '#/framework/components';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Foot } from '#/pages/shared/layout/Foot';
import { Nothing } from '#/pages/shared/layout/Nothing';
import { InstalmentPeriods } from '../dataset/FenQiMingXi';
import { pay, payRest, renew, unpaidOf, type Period, type PlanPage } from '../func/FenQiMingXi';
import { PaySheet } from './membership/PaySheet';

/** 分期明细: the periods of the member's plan. Opened with the plan's number. */
export default page<PlanPage>({
  state: { way: '1' },
  datasets: { MbDataSet_gvCnnIgo: { model: InstalmentPeriods, pageSize: -1, follows: 'wallet' } },

  // Without `queryCdions` from the opener there is no plan to list, and `Nothing` takes its place.
  // The foot shows while a loaded row has no `FpayTime`. `payRest` sums those same rows, so the
  // list must hold the whole plan. The sheet stands outside these conditions because `askFor`
  // opens it by its id.
  render() {
    return (
      <>
        <MbNavigationBar title="分期明细" />
        {this.getPush()?.queryCdions ? (
          <MbListView
            id="MbListView_kMp8ZdTQ"
            dataset="MbDataSet_gvCnnIgo"
            hiddenFootText
            item={(period: Period) => <PeriodCard period={period} />}
            contentContainerStyle={styles.list}
          />
        ) : (
          <View style={styles.grow}>
            <Nothing />
          </View>
        )}
        {unpaidOf(this).length > 0 && (
          <Foot>
            <MainButton title="一次性全部支付" onPress={() => payRest(this)} />
          </Foot>
        )}
        <PaySheet id="MbFloatLayout_jXfaw5No" pay={() => pay(this)} />
      </>
    );
  },
});

/**
 * Keeps the first ten characters, the date of a "YYYY-MM-DD hh:mm:ss" text. A missing time gives
 * an empty text, as for the payment day of an unpaid period.
 */
const day = (time?: string | null) => time?.slice(0, 10) ?? '';

function PeriodCard({ period }: { period: Period }) {
  const page = usePage<PlanPage>();
  // `sqlShow` decides only how the card starts: 1 or "1" opens it, anything else leaves it closed.
  // A reload does not fold a mounted card again, so the member's own choice stays.
  const [isOpen, setOpen] = useState(Number(period.sqlShow) === 1);
  const { Fperiods, FendTime, FpayTime, Fmoney, sqlMoney, sqlMoney2 } = period;
  // The button stands beside the press area, not inside it, so paying does not fold the card. A
  // period with `FpayTime` has no button and cannot be paid again from here.
  return (
    <Card dense listed>
      <View style={styles.line}>
        <PressArea
          accessibilityLabel={`第${Fperiods}期`}
          aria-expanded={isOpen}
          onPress={() => setOpen(!isOpen)}
          style={[styles.line, styles.head]}
        >
          <Words style={styles.period}>第{Fperiods}期</Words>
          <Words size="small" quiet style={styles.due}>
            （到期：{day(FendTime)}）
          </Words>
          <Icon5 type="ii" name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={quietColor} />
        </PressArea>
        {FpayTime ? <Words quiet>已付款</Words> : <SmallButton title="续费" onPress={() => renew(page, period)} />}
      </View>
      {isOpen && (
        <View style={styles.details}>
          <View style={styles.line}>
            <Price money={Fmoney} color={inkColor} style={styles.grow} />
            {FpayTime && <Words quiet>付款时间</Words>}
          </View>
          <View style={styles.line}>
            <View style={styles.parts}>
              <Price before="服务费" money={sqlMoney2} size={12} color={quietColor} />
              <Price before="账户额度" money={sqlMoney} size={12} color={quietColor} />
            </View>
            <Words size="small" quiet>
              {day(FpayTime)}
            </Words>
          </View>
        </View>
      )}
    </Card>
  );
}

/**
 * In a narrow line `due` shrinks and `period` does not, so the number of the period stays whole.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  head: { flex: 1, minHeight: 44 },
  period: { flexShrink: 0 },
  due: { flexShrink: 1 },
  details: { gap: 4, paddingBottom: 8 },
  parts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  grow: { flex: 1 },
});
