/*
 * Draws one pressable row for each kind of after-sales case and hands the pressed row's type to
 * the caller through `choose`. It keeps no state, so what follows a press is up to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { quietColor } from '#/app/colors';
import { Icon5, PressArea, Words } from '#/framework/components';
import { Card } from '#/pages/shared/layout/Card';
import type { CaseType } from '../../func/DingDanShouHou';

/**
 * The type goes to `choose` and is the row's key, so it must stay unique. The title is only shown
 * and may differ: 货已发仅退款 appears as 仅退款.
 */
const choices: [type: CaseType, title: string, note: string, icon: string][] = [
  ['货已发仅退款', '仅退款', '未收到货，或与客服协商同意不用退货只退款', 'wallet-outline'],
  ['退货退款', '退货退款', '已收到货，需要退还收到的货物', 'cube-outline'],
];

/** Asks whether the buyer sends the goods back, or only wants his money. */
export const TypeChoice = ({ choose }: { choose: (type: CaseType) => void }) => (
  <Card dense>
    {choices.map(([type, title, note, icon]) => (
      <PressArea key={type} onPress={() => choose(type)} style={styles.row}>
        <Icon5 type="ii" name={icon} size={24} />
        <View style={styles.text}>
          <Words size="medium">{title}</Words>
          <Words size="small" quiet>
            {note}
          </Words>
        </View>
        <Icon5 type="iconfont_dreva" name="icon-jiantou1-copy" size={14} color={quietColor} />
      </PressArea>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: 4, paddingVertical: 8 },
  text: { flex: 1, gap: 2 },
});
