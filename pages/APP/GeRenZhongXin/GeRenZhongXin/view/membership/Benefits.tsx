/*
 * Shows what one level brings, from two sources. The spending amount and the list of services come
 * from the `level` passed in, so they are drawn at once. The discount, the monthly boxes and the
 * health text come from the matching row in the page's data set, and the first two read "--" until
 * it is found. When there is no such row and no request is out, a line to press replaces the
 * health text and calls `loadBenefits` for the same page.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentColor, goldGround, goldInk, inkColor, quietColor } from '#/app/colors';
import { Icon5, PressArea, Touchable, Words } from '#/framework/components';
import type { RowOf } from '#/framework/data/entity';
import { usePage } from '#/framework/runtime/page/holder';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Perks } from '#/pages/shared/member/Perks';
import type { LevelRules } from '../../dataset/KaiTongHuiYuan';
import { loadBenefits, type Level, type OpeningPage } from '../../func/KaiTongHuiYuan';

/** A level's price factor as members read it: 0.92 is "9.2折". */
const discountInTenths = (factor: number) => `${Number((factor * 10).toFixed(2))}折`;

/** What the shop does for members, and from which level on. */
const services = [
  { title: '积分兑换', icon: 'swap-horizontal-outline', from: 1 },
  { title: '专属活动', icon: 'ribbon-outline', from: 1 },
  { title: '新品体验', icon: 'sparkles-outline', from: 2 },
  { title: '生日礼包', icon: 'gift-outline', from: 3 },
];

/** What the chosen level brings. While its rule is on the way, the rule of the level before is not shown. */
export function Benefits({ level }: { level: Level }) {
  const page = usePage<OpeningPage>();
  // `standing` counts only while no row matches: a row that is found is shown even during a new
  // request. A failed retry is swallowed where it is pressed, so the line to press is the only
  // sign of it.
  const { data: rules, standing } = page.MbDataSet_RTfhptY7;
  // Matching by grade is what keeps another level's row from being shown: without a match `rule`
  // is undefined. The comparison is strict, so `Fgrade` has to be a number like `level.level`. A
  // row with a discount of 0 or none still reads "--", while a row without `Famount` reads "0盒".
  const rule = (rules as RowOf<typeof LevelRules>[]).find(({ Fgrade }) => Fgrade === level.level);
  return (
    <Card title="会员权益" aside={<More />}>
      <View style={styles.row}>
        <Tile tag="权益一" label="可消费额度">
          <Price money={level.money} size={18} color={inkColor} />
        </Tile>
        <Tile tag="权益二" label="尊享折扣">
          <Words size="medium" strong>
            {rule?.Fdiscount ? discountInTenths(rule.Fdiscount) : '--'}
          </Words>
        </Tile>
        <Tile tag="权益三" label="每月会员礼包发放">
          <Words size="medium" strong>
            {rule ? `${rule.Famount ?? 0}盒` : '--'}
          </Words>
        </Tile>
      </View>
      <Tag>权益四</Tag>
      <Words strong style={styles.heading}>
        线上权益
      </Words>
      <Perks perks={services.filter(({ from }) => from <= level.level)} />
      <Tag>权益五</Tag>
      <Words strong style={styles.heading}>
        会员健康权益
      </Words>
      {!rule && standing !== 'asked' ? (
        <PressArea onPress={() => void loadBenefits(page).catch(() => {})} style={styles.retry}>
          <Words color={accentColor}>权益没有加载出来，点此重试</Words>
        </PressArea>
      ) : (
        <Words quiet>{rule?.FhealthRights ?? ' '}</Words>
      )}
    </Card>
  );
}

/**
 * Names its target by the id of a push, not by a handler, so the page around this view has to know
 * that id.
 */
const More = () => (
  <Touchable push="MbPushData_F24jOXCZ" style={styles.more}>
    <Words size="small" quiet>
      会员VIP明细
    </Words>
    <Icon5 systemIcon="arrowRight" size={13} color={quietColor} />
  </Touchable>
);

/**
 * Stands above the fourth and fifth benefits only. The first three carry their tag inside the
 * tile.
 */
const Tag = ({ children }: { children: string }) => (
  <Words size="small" color={goldInk} style={styles.tag}>
    {children}
  </Words>
);

/**
 * The value comes in as children, between tag and label, so that a tile can hold a `Price` as well
 * as plain words.
 */
const Tile = ({ tag, label, children }: { tag: string; label: string; children: ReactNode }) => (
  <View style={styles.tile}>
    <Words size="small" color={goldInk}>
      {tag}
    </Words>
    {children}
    <Words size="small" quiet style={styles.label}>
      {label}
    </Words>
  </View>
);

/**
 * `more` is 44 high to be easy to press, but its margins of -11 above and below leave it only 22
 * in the layout, so the card's head does not grow. `tag` needs `overflow: 'hidden'` for its ground
 * to follow the round corners.
 */
const styles = StyleSheet.create({
  more: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, marginVertical: -11, paddingLeft: 16 },
  row: { flexDirection: 'row', gap: 8, marginTop: 8 },
  tile: { flex: 1, alignItems: 'center', gap: 6, paddingVertical: 12, paddingHorizontal: 4, borderRadius: 8, backgroundColor: goldGround },
  label: { textAlign: 'center' },
  tag: { alignSelf: 'flex-start', marginTop: 16, paddingHorizontal: 8, borderRadius: 6, overflow: 'hidden', backgroundColor: goldGround },
  heading: { marginTop: 6, marginBottom: 8 },
  retry: { minHeight: 44, justifyContent: 'center' },
});
