/*
 * Lets a number be stepped or typed through Counter, within the range given as props. Each change
 * goes to onEndEditing, while an entry that Counter refuses is kept as the field's refusal state.
 * The number's type and precision come from the record's definition.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Counter } from '#/framework/components/input/Counter';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';

type CounterProps = ComponentProps<typeof Counter>;
type Range = Pick<CounterProps, 'minValue' | 'maxValue' | 'intervalValue'>;
type Look = Pick<CounterProps, 'canInput' | 'styleType' | 'customStyle'>;

class CounterField extends FormField<Range & Look> {
  protected renderContent() {
    const { minValue, maxValue, intervalValue, canInput, styleType, customStyle, contentStyle } = this.props;
    const value = this.getShownValue();
    // The type is the dbtype without its first two letters, in lower case: 'dbInt' becomes 'int'.
    // Without a definition both type and precision are undefined.
    const { definition } = this;
    // Only null and undefined turn into an empty text; a stored 0 still reads '0'.
    if (this.isReadonly) return this.renderText(String(value ?? ''));
    return (
      <View style={styles.counter}>
        <Counter
          {...{ minValue, maxValue, intervalValue, canInput, styleType, customStyle }}
          dataType={definition?.dbtype.slice(2).toLowerCase()}
          precision={definition?.precision}
          title={this.title}
          value={value}
          onChangeText={(next) => this.onEndEditing(next)}
          onRefused={(refusal) => this.setState({ refusal })}
          style={contentStyle}
        />
      </View>
    );
  }
}

/** A number between a minus and a plus button. */
export const MbFormCounter = inForm(CounterField);

// The margin keeps the counter's frame off the lines between the fields.
const styles = StyleSheet.create({ counter: { marginVertical: 8 } });
