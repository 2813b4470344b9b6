/*
 * Draws one group buy as a list card: a countdown to its end, the goods, a bar for how full it is,
 * and the prices. The figures come from fillOf and the status text from standing, so the card
 * itself decides only how to show them. A status text takes the place of the join button; without
 * one, a press hands the page and the group buy to join.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, paleAccent } from '#/app/colors';
import { SmallButton } from '#/app/MainButton';
import { MbCountDown, Words } from '#/framework/components';
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { Card } from '#/pages/shared/layout/Card';
import { GoodsPicture } from '#/pages/shared/goods/GoodsPicture';
import { Price } from '#/pages/shared/goods/Price';
import { fillOf, standing, type GroupBuy } from '../../func/groupBuy';
import { join } from '../../func/TuanGouLieBiao';

/**
 * Days are not wrapped, while hours, minutes and seconds are what remains below the next larger
 * unit. For 93784 seconds: 1 day, 26 % 24 = 2 hours, 1563 % 60 = 3 minutes and 4 seconds.
 */
const left = (seconds: number) =>
  `距离结束：还剩${Math.floor(seconds / 86400)}天${Math.floor(seconds / 3600) % 24}时${Math.floor(seconds / 60) % 60}分${seconds % 60}秒`;

/** A group buy: its goods, and how full it is. */
export const GroupBuyCard = (groupBuy: GroupBuy, { page }: MbListViewItem) => {
  const { Ftime1, Fimg_JO, Fname_JO, FsubName_JO, Fweight_JO, Fmoney, Fmoney_JO } = groupBuy;
  // The bar's width is capped at 100 but the text beside it is not: at 120 percent the bar is full
  // and the text still reads 120%.
  const { count, unit, percent } = fillOf(groupBuy);
  const state = standing(groupBuy);
  // The struck price appears only if the group price is really lower. Both go through Number
  // first, since as texts "9" would not be less than "10".
  return (
    <Card dense listed style={styles.card}>
      <MbCountDown
        time={DateFunc.secondsBetween(DateFunc.now(), Ftime1)}
        format={left}
        textStyle={{ color: accentColor }}
      />
      <View style={styles.goods}>
        <GoodsPicture picture={Fimg_JO} style={styles.picture} />
        <View style={styles.text}>
          <Words numberOfLines={4}>{Fname_JO}</Words>
          {FsubName_JO && (
            <Words size="small" quiet numberOfLines={1}>
              {FsubName_JO}
            </Words>
          )}
          <Words size="small" quiet>{`${Fweight_JO ?? 0}kg`}</Words>
        </View>
      </View>
      <View style={styles.line}>
        <View style={styles.bar}>
          <View style={[styles.fill, { width: `${Math.min(percent, 100)}%` }]} />
        </View>
        <Words size="small">{`${percent}%`}</Words>
        <Words size="small" quiet>{`已有${count}${unit}`}</Words>
      </View>
      <View style={styles.line}>
        <View style={styles.prices}>
          <Price before="团购价" money={Fmoney} />
          {Number(Fmoney) < Number(Fmoney_JO) && <Price money={Fmoney_JO} struck />}
        </View>
        {state ? <Words quiet>{state}</Words> : <SmallButton title="我要参团" isMain onPress={() => join(page, groupBuy)} />}
      </View>
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 8 },
  goods: { flexDirection: 'row', gap: 12 },
  picture: { width: '27%', alignSelf: 'flex-start', borderRadius: 8 },
  text: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, minHeight: 24 },
  bar: { width: 100, height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: paleAccent },
  fill: { height: '100%', backgroundColor: accentColor },
  prices: { flexGrow: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
});
