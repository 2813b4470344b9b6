import { StyleSheet, View } from 'react-native';
import { partsOf, readPart, spanOf, withPart, type DateBounds } from '#/framework/components/picker/dateParts';
import { PickerView } from '#/framework/components/picker/PickerView';
import { t } from '#/framework/core/i18n';

interface DateWheelsProps extends DateBounds {
  /** What is chosen: "yyyy-MM-dd" a day, "HH:mm" a time. */
  format: string;
  date: Date;
  onChange: (date: Date) => void;
}

/** A wheel for each part of a date or a time. */
export const DateWheels = ({ format, date, onChange, ...bounds }: DateWheelsProps) => (
  <View style={styles.wheels}>
    {partsOf(format).map((part) => {
      const [first, last] = spanOf(part, date, bounds);
      const name = (value: number) => String(value).padStart(2, '0') + t(`common_${part}`);
      return (
        <PickerView
          key={part}
          list={Array.from({ length: last - first + 1 }, (_, index) => name(first + index))}
          selectedIndex={readPart(date, part) - first}
          onPickerSelected={(index) => onChange(withPart(date, part, first + index, bounds))}
        />
      );
    })}
  </View>
);

const styles = StyleSheet.create({ wheels: { flexDirection: 'row', paddingHorizontal: 12, paddingBottom: 12 } });
