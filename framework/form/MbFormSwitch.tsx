import { StyleSheet, Text, View } from 'react-native';
import { MbSwitch } from '#/framework/components/choice/MbSwitch';
import { meansTrue } from '#/framework/data/values';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';

interface SwitchProps {
  /** What is stored: by themselves true and false. */
  openValue?: unknown;
  closeValue?: unknown;
  /** Beside the switch. */
  openDescription?: string;
  closeDescription?: string;
}

class SwitchField extends FormField<SwitchProps> {
  protected renderContent() {
    const { openValue = true, closeValue = false, openDescription, closeDescription } = this.props;
    const value = this.getShownValue();
    // Of values that a page chose itself, any other than those for "off" counts as on.
    const off = [closeValue, '0', 'false'];
    const isOn = value === openValue || (openValue === true ? meansTrue(String(value)) : !!value && !off.includes(value));
    const description = isOn ? openDescription : closeDescription;
    return (
      <View style={styles.content}>
        {!!description && <Text style={this.textStyle}>{description}</Text>}
        <MbSwitch
          accessibilityLabel={this.title}
          value={isOn}
          disabled={this.isReadonly}
          style={this.isReadonly && styles.fixed}
          onValueChange={(next) => this.onEndEditing(next ? openValue : closeValue)}
        />
      </View>
    );
  }
}

/** On or off. */
export const MbFormSwitch = inForm(SwitchField);

const styles = StyleSheet.create({
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 8 },
  fixed: { opacity: 0.5 },
});
