import { StyleSheet, View } from 'react-native';
import { Rating } from '#/framework/components/choice/Rating';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';
import { Words } from '#/framework/runtime/layout/Words';

interface ScoreProps {
  icon?: 'star' | 'heart';
  iconSize?: number;
  /** How many icons, and the lowest score that can be given. */
  maximum?: number;
  minimum?: number;
  /** False: whole icons alone. */
  enableHalfStar?: boolean;
  /** Beside the icons: the score, unless this is false, and a word for it. The words share the range from the lowest up. */
  showScore?: boolean;
  auxiliaryTextArray?: readonly string[];
}

class ScoreField extends FormField<ScoreProps> {
  protected renderContent() {
    const { icon, iconSize, maximum = 5, minimum, enableHalfStar, showScore = true, auxiliaryTextArray: words = [] } = this.props;
    const score = Number(this.getShownValue()) || 0;
    const word = words[Math.ceil((score / maximum) * words.length) - 1];
    return (
      <View style={styles.line}>
        <Rating
          value={score}
          type={icon}
          iconSize={iconSize}
          ratingCount={maximum}
          minValue={minimum}
          enableHalfStar={enableHalfStar}
          onFinishRating={this.isReadonly ? undefined : (next) => this.onEndEditing(next)}
        />
        {showScore && (
          <Words size="large" color="#ff9f0a" strong style={styles.score}>
            {score}
            <Words size="small" style={styles.most}>
              /{maximum}
            </Words>
          </Words>
        )}
        {!!word && (
          <Words size="small" quiet style={styles.word}>
            {word}
          </Words>
        )}
      </View>
    );
  }
}

/** A score in stars or hearts. */
export const MbFormScore = inForm(ScoreField);

const styles = StyleSheet.create({
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  score: { fontVariant: ['tabular-nums'] },
  most: { fontWeight: '400' },
  word: { flexShrink: 1 },
});
