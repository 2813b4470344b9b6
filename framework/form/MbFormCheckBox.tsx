/*
 * Shows a form value as a check box and hands each change straight to onEndEditing, with no typing
 * stage between.
 */
import { MbCheckBox } from '#/framework/components/choice/MbCheckBox';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { meansTrue } from '#/framework/data/values';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';

interface CheckBoxProps {
  /** The text beside the box. */
  descLabel?: string;
}

class CheckBoxField extends FormField<CheckBoxProps> {
  protected renderContent() {
    const value = this.getShownValue();
    // The value may be a boolean or a text. A missing one reaches meansTrue as the word 'null' or
    // 'undefined', so that function decides how it shows.
    const isChecked = value === true || meansTrue(String(value));
    return (
      <MbCheckBox
        text={this.props.descLabel}
        color={isChecked ? DefaultTheme.themeColor : undefined}
        valueSource="props"
        checked={isChecked}
        enabled={!this.isReadonly}
        onCheckedChange={(next) => this.onEndEditing(next)}
      />
    );
  }
}

/** Yes or no. */
export const MbFormCheckBox = inForm(CheckBoxField);
