import { StyleSheet, View } from 'react-native';
import { partsOf, placeIn, valuesOf, withPart, type DateBounds } from '#/framework/components/picker/dateParts';
import { PickerView, type WheelLook } from '#/framework/components/picker/PickerView';
import { t } from '#/framework/core/i18n';

interface DateWheelsProps extends DateBounds {
  /** What is chosen: "yyyy-MM-dd" a day, "HH:mm" a time. */
  format: string;
  date: Date;
  look?: WheelLook;
  onChange: (date: Date) => void;
}

/** A wheel for each part of a date or a time. */
export const DateWheels = ({ format, date, look, onChange, ...bounds }: DateWheelsProps) => (
  <View style={styles.wheels}>
    {partsOf(format).map((part) => {
      const values = valuesOf(part, date, bounds);
      const name = (value: number) => String(value).padStart(2, '0') + t(`common_${part}`);
      return (
        <View key={part} style={styles.wheel}>
          <PickerView
            {...look}
            list={values.map(name)}
            selectedIndex={placeIn(values, date, part)}
            onPickerSelected={(chosen) => onChange(withPart(date, part, parseInt(chosen, 10), bounds))}
          />
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', paddingHorizontal: 12, paddingBottom: 12 },
  wheel: { flex: 1 },
});
