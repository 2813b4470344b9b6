import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { Price } from '#/pages/shared/goods/Price';
import { Card } from '#/pages/shared/layout/Card';
import { Nothing } from '#/pages/shared/layout/Nothing';

interface OrderCardProps {
  /** The order's number, in the head … */
  number?: string;
  /** … or what stands there in its place. */
  title?: string;
  isGroupBuy?: boolean;
  state?: string | null;
  stateColor?: string;
  /** An `OrderLine` for each of the goods. */
  goods: ReactNode;
  /** What it costs, and the words before it. */
  money?: number | null;
  moneyLabel?: string;
  /** At the left of the money. */
  note?: ReactNode;
  /** Runs when the head is pressed. */
  onPress?: () => void;
  /** What can be done about it: `SmallButton`s. */
  children?: ReactNode;
}

/** An order, or what became of one, in a list. */
export function OrderCard({ state, goods, onPress, children, ...more }: OrderCardProps) {
  const { number = '', title = `订单号：${number}`, isGroupBuy, stateColor, money, moneyLabel, note } = more;
  const buttons = Children.toArray(children);
  const head = (
    <>
      <Words size="small" quiet style={styles.title}>
        {title}
      </Words>
      {isGroupBuy && (
        <View role="img" accessibilityLabel="团购" style={styles.badge}>
          <Picture source={require('#/app/resource/orderTg.png')} />
        </View>
      )}
      <Words strong color={stateColor} style={styles.state}>
        {state}
      </Words>
    </>
  );
  return (
    <Card listed style={styles.card}>
      {onPress ? (
        <Touchable accessibilityLabel={`${title}，${state}`} onPress={onPress} style={styles.head}>
          {head}
        </Touchable>
      ) : (
        <View style={styles.head}>{head}</View>
      )}
      {Children.count(goods) ? goods : <Nothing />}
      <View style={styles.sum}>
        {note}
        {money !== undefined && <Price before={moneyLabel} money={money} style={styles.money} />}
      </View>
      {buttons.length > 0 && <View style={styles.buttons}>{buttons}</View>}
    </Card>
  );
}

const styles = StyleSheet.create({
  // The lines of the card have room of their own.
  card: { paddingTop: 0, paddingBottom: 8 },
  // Texts too large to stand side by side stand one below the other.
  head: {
    flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', alignContent: 'center', columnGap: 6,
    minHeight: 44, paddingVertical: 8,
  },
  title: { flexShrink: 1 },
  badge: { width: 16, height: 16 },
  state: { flexGrow: 1, flexShrink: 0, textAlign: 'right' },
  sum: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12 },
  money: { flexGrow: 1, textAlign: 'right' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', columnGap: 8 },
});
