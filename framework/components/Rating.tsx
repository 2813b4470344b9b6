import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/PressArea';
import { Icon5 } from '#/framework/runtime/Icon5';

const stars = [1, 2, 3, 4, 5];
const touchSize = 40;

interface RatingProps {
  value: number;
  iconSize?: number;
  /** Without it the stars only show. The first star, chosen already, takes itself back. */
  onFinishRating?: (value: number) => void;
}

const starFor = (missing: number) => (missing <= 0 ? 'star' : missing <= 0.5 ? 'star-half' : 'star-outline');

/** Five stars. */
export const Rating = ({ value, iconSize = 26, onFinishRating }: RatingProps) => (
  <View
    accessibilityLabel={onFinishRating ? undefined : `${value}星`}
    // A star that can be pressed is larger than its picture: the first picture stands at the edge all the same.
    style={[styles.stars, onFinishRating && { marginLeft: Math.min((iconSize - touchSize) / 2, 0) }]}
  >
    {stars.map((star) => {
      const name = starFor(star - value);
      const colour = name === 'star-outline' ? '#d5d5da' : '#ff9f0a';
      const icon = <Icon5 type="ii" name={name} size={iconSize} color={colour} />;
      if (!onFinishRating) return <View key={star}>{icon}</View>;
      return (
        <PressArea
          key={star}
          accessibilityLabel={`${star}星`}
          onPress={() => onFinishRating(star === 1 && value === 1 ? 0 : star)}
          style={styles.star}
        >
          {icon}
        </PressArea>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  stars: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 2 },
  star: { flexShrink: 1, width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
});
