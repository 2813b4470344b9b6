import { StyleSheet, View, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { Icon5 } from '#/framework/runtime/icons/Icon5';

const touchSize = 44;

interface RatingProps {
  value: number;
  type?: keyof typeof icons;
  ratingCount?: number;
  iconSize?: number;
  ratingColor?: string;
  /** Whether the left half of an icon counts half, as it does unless the page says otherwise. */
  enableHalfStar?: boolean;
  minValue?: number;
  /** Gets the chosen score. Without it nobody can choose. A second tap on the lowest score takes it back. */
  onFinishRating?: (value: number) => void;
}

const icons = {
  star: { family: 'ii', whole: 'star', half: 'star-half', empty: 'star-outline' },
  heart: { family: 'mci', whole: 'heart', half: 'heart-half-full', empty: 'heart-outline' },
};

const shapeFor = (missing: number) => (missing <= 0 ? 'whole' : missing <= 0.5 ? 'half' : 'empty');

/** A score in stars or hearts. */
export function Rating(props: RatingProps) {
  const { value, type = 'star', ratingCount = 5, iconSize = 26, ratingColor = '#ff9f0a' } = props;
  const { enableHalfStar = true, minValue = 0, onFinishRating } = props;
  const lowest = enableHalfStar ? 0.5 : 1;
  const rate = (score: number) => onFinishRating!(score === lowest && value === lowest ? minValue : Math.max(score, minValue));
  return (
    <View
      {...(!onFinishRating && { role: 'img', accessibilityLabel: `${value}星` })}
      // An icon that can be pressed is larger than its picture: the first picture stands at the edge all the same.
      style={[styles.icons, onFinishRating && { marginLeft: Math.min((iconSize - touchSize) / 2, 0) }]}
    >
      {Array.from({ length: ratingCount }, (_, index) => {
        const score = index + 1;
        const shape = shapeFor(score - value);
        const colour = shape === 'empty' ? '#d5d5da' : ratingColor;
        const icon = <Icon5 type={icons[type].family} name={icons[type][shape]} size={iconSize} color={colour} />;
        if (!onFinishRating) return <View key={score}>{icon}</View>;
        const half = (side: ViewStyle, worth: number) => (
          <PressArea accessibilityLabel={`${worth}星`} onPress={() => rate(worth)} style={[styles.half, side]} />
        );
        if (enableHalfStar) {
          return (
            <View key={score} style={styles.icon}>
              {icon}
              {half(styles.left, score - 0.5)}
              {half(styles.right, score)}
            </View>
          );
        }
        return (
          <PressArea key={score} accessibilityLabel={`${score}星`} onPress={() => rate(score)} style={styles.icon}>
            {icon}
          </PressArea>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  icons: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 2 },
  icon: { flexShrink: 1, width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  half: { position: 'absolute', top: 0, bottom: 0, width: '50%' },
  left: { left: 0 },
  right: { right: 0 },
});
