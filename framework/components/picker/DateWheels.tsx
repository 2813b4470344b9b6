import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { partsOf, placeIn, valuesOf, withPart, type DateBounds } from '#/framework/components/picker/dateParts';
import { PickerView, type WheelLook } from '#/framework/components/picker/PickerView';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';

interface DateWheelsProps extends DateBounds {
  /** The parts to choose: "yyyy-MM-dd" for a day, "HH:mm" for a time. */
  format: string;
  date: Date;
  look?: WheelLook;
  onChange: (date: Date) => void;
}

/** The width of a part's wheel in letters, with some room around. */
const widthOf = (part: string) => (part === 'year' ? 3.6 : 2.5);

/** A wheel for each part of a date or a time. Six of them leave no room for the largest texts. */
export function DateWheels({ format, date, look, onChange, ...bounds }: DateWheelsProps) {
  const parts = partsOf(format);
  const room = useWindowDimensions().width - 24;
  const widest = room / parts.reduce((sum, part) => sum + widthOf(part), 0);
  const fontSize = Math.min(DefaultTheme.getSize('font-size-medium'), Math.floor(widest));
  return (
    <View style={styles.wheels}>
      {parts.map((part) => {
        const values = valuesOf(part, date, bounds);
        const name = (value: number) => String(value).padStart(2, '0') + t(`common_${part}`);
        return (
          <View key={part} style={{ flex: widthOf(part) }}>
            <PickerView
              fontSize={fontSize}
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
}

const styles = StyleSheet.create({ wheels: { flexDirection: 'row', paddingHorizontal: 12, paddingBottom: 12 } });
