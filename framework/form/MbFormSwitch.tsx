import { StyleSheet, Text, View } from 'react-native';
import { MbSwitch } from '#/framework/components/choice/MbSwitch';
import { meansTrue } from '#/framework/data/values';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';

interface SwitchProps {
  /** The values to store for on and off, if they are not true and false. */
  openValue?: unknown;
  closeValue?: unknown;
  /** The texts beside the switch when it is on and when it is off. */
  openDescription?: string;
  closeDescription?: string;
}

class SwitchField extends FormField<SwitchProps> {
  protected renderContent() {
    const { openValue = true, closeValue = false, openDescription, closeDescription } = this.props;
    const value = this.getShownValue();
    // Where a page has its own value for "on", any other value counts as on, too, except those for "off".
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
