/*
 * Draws the rows where a member ticks a way to pay. The rows keep no state: the tick comes in as a
 * property and a press just calls back, so the owner decides what is ticked next and draws again.
 * The online rows are the same row with fixed names, icons and codes.
 */
import { StyleSheet, View } from 'react-native';
import { alipayColor, wechatColor } from '#/app/colors';
import { Icon5, PressArea, TickMark, Words } from '#/framework/components';

interface PayWayProps {
  name: string;
  note?: string;
  icon: string;
  color: string;
  isTicked: boolean;
  onPress: () => void;
}

/** One of the ways to pay. */
export const PayWay = ({ name, note, icon, color, isTicked, onPress }: PayWayProps) => (
  <PressArea
    accessibilityRole="checkbox"
    accessibilityLabel={name}
    aria-checked={isTicked}
    onPress={onPress}
    style={styles.way}
  >
    <Icon5 type="ii" name={icon} size={24} color={color} />
    <View style={styles.text}>
      <Words>{name}</Words>
      {note && (
        <Words size="small" quiet>
          {note}
        </Words>
      )}
    </View>
    <TickMark isTicked={isTicked} />
  </PressArea>
);

/** "0" is WeChat Pay, "1" Alipay. */
export type OnlineWay = '0' | '1';

interface OnlineWaysProps {
  /**
   * One value for both rows, so they cannot be ticked together; '' ticks neither.
   */
  chosen: OnlineWay | '';
  /**
   * Gets the row's code even if that row is ticked already; unticking is up to the caller.
   */
  onPress: (way: OnlineWay) => void;
}

export const OnlineWays = ({ chosen, onPress }: OnlineWaysProps) => (
  <>
    <PayWay name="支付宝支付" icon="logo-alipay" color={alipayColor} isTicked={chosen === '1'} onPress={() => onPress('1')} />
    <PayWay name="微信支付" icon="logo-wechat" color={wechatColor} isTicked={chosen === '0'} onPress={() => onPress('0')} />
  </>
);

const styles = StyleSheet.create({
  way: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  text: { flex: 1, gap: 2 },
});
