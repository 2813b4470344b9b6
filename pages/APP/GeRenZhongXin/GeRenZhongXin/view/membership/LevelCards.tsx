/*
 * Draws the tabs to choose a level and the cards to choose a way to pay. Neither keeps state: the
 * chosen level comes in from the parent, and a press only calls back, so the tick moves when the
 * parent passes another level. Each tab cuts its level's name after two characters and uses both
 * pieces as keys, so the two pieces must differ.
 */
import { StyleSheet, View } from 'react-native';
import { goldGround, inkColor, levelGrounds, vipColor } from '#/app/colors';
import { PressArea, TickMark, Touchable, Words } from '#/framework/components';
import { Price } from '#/pages/shared/goods/Price';
import { levels, type Level } from '../../func/KaiTongHuiYuan';

/** The colour of the words on the card of each level. */
const inks = { 1: inkColor, 2: inkColor, 3: 'white' };

/** The three levels, one of which is chosen. */
export const LevelTabs = ({ chosen, onChoose }: { chosen: Level; onChoose: (level: Level) => void }) => (
  <View accessibilityRole="radiogroup" style={styles.row}>
    {levels.map((level) => {
      // The ink here and the ground in `levelGrounds` are both looked up by the level's number, so
      // a further level needs an entry in each.
      const ink = inks[level.level];
      // Compares objects, not numbers: `chosen` has to be an element of `levels` itself. A copy
      // with the same number would leave every tab without a tick.
      const isChosen = level === chosen;
      return (
        <PressArea
          key={level.level}
          accessibilityRole="radio"
          accessibilityLabel={level.name}
          aria-checked={isChosen}
          onPress={() => onChoose(level)}
          style={[styles.tab, levelGrounds[level.level]]}
        >
          {/* In large letters the name takes two lines. */}
          <View style={styles.name}>
            {[level.name.slice(0, 2), level.name.slice(2)].map((word) => (
              <Words key={word} color={ink} strong>
                {word}
              </Words>
            ))}
          </View>
          <TickMark isTicked={isChosen} color={ink} />
        </PressArea>
      );
    })}
  </View>
);

interface PriceCardProps {
  title: string;
  money: string;
  /**
   * Follows the amount, on the card and in the spoken label: "99" with "/年" is read as "￥99/年".
   * Left out, it adds nothing to the label.
   */
  after?: string;
  onPress: () => void;
}

/** A way to pay for the level. The amount in the page's foot tells which one is chosen. */
export const PriceCard = ({ title, money, after, onPress }: PriceCardProps) => (
  <Touchable accessibilityLabel={`${title}，￥${money}${after ?? ''}`} onPress={onPress} style={styles.card}>
    <View style={styles.price}>
      <Words quiet style={styles.centred}>
        {title}
      </Words>
      <Price money={money} after={after} size={26} color={inkColor} />
    </View>
    <View style={styles.promise}>
      <Words size="small" color="white" style={styles.centred}>
        开通即享会员权益
      </Words>
    </View>
  </Touchable>
);

/**
 * `price` grows and `promise` does not, so in a card stretched to its neighbour's height the dark
 * strip stays at the bottom.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  centred: { textAlign: 'center' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 6, minHeight: 76, padding: 6, borderRadius: 12 },
  name: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  card: { flex: 1, borderRadius: 12, overflow: 'hidden' },
  price: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 4, paddingVertical: 16, paddingHorizontal: 4, backgroundColor: goldGround },
  promise: { padding: 8, backgroundColor: vipColor },
});
