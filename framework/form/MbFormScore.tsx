import { Rating } from '#/framework/components/Rating';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';

class ScoreField extends FormField<{ iconSize?: number }> {
  protected renderContent() {
    const rate = (score: number) => this.onEndEditing(score);
    const score = Number(this.getShownValue()) || 0;
    return <Rating value={score} iconSize={this.props.iconSize} onFinishRating={this.isReadonly ? undefined : rate} />;
  }
}

/** A score of up to five stars. */
export const MbFormScore = inForm(ScoreField);
