/*
 * Shows a sheet with a wheel for each part of the format and hands over the date on confirming;
 * cancelling only closes it. The date is the state that the wheels share: each takes its range and
 * position from it, and a turn writes a new date, from which all of them are drawn again.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { partsOf, readPart, spanOf, withPart, type DateBounds } from '#/framework/components/dateParts';
import { PickerSheet } from '#/framework/components/PickerSheet';
import { PickerView } from '#/framework/components/PickerView';
import { showSheet } from '#/framework/components/sheet';
import { t } from '#/framework/core/i18n';

interface DatePickerOptions extends DateBounds {
  title?: string;
  /** What is chosen: "yyyy-MM-dd" a day, "HH:mm" a time. */
  format: string;
  /** Where the wheels stand at first. */
  date?: Date;
  onSelectDate: (date: Date) => void;
}

/** A date or a time, chosen on wheels. */
export const DatePickerModal = {
  show: (options: DatePickerOptions) =>
    void showSheet((close) => <DatePicker {...options} close={close} />),
};

interface DatePickerProps extends DatePickerOptions {
  close: (then?: () => void) => void;
}

/**
 * `bounds` gathers the props not named here, so the limits reach `spanOf` and `withPart` together.
 * `present` only sets the first date.
 */
function DatePicker({ title, format, date: present = new Date(), onSelectDate, close, ...bounds }: DatePickerProps) {
  const [date, setDate] = useState(present);
  // A wheel that still turns comes to rest while the sheet slides away.
  const newest = useRef(date);
  // Renewed at each render, so the callback given to `close` reads the last date drawn, not the
  // one at the moment of the tap.
  newest.current = date;
  return (
    <PickerSheet title={title} cancel={() => close()} confirm={() => close(() => onSelectDate(newest.current))}>
      <View style={styles.wheels}>
        {partsOf(format).map((part) => {
          // Both ends count: a span from 1 to 12 gives 12 rows, and index 4 stands for the value
          // 5.
          const [first, last] = spanOf(part, date, bounds);
          const name = (value: number) => String(value).padStart(2, '0') + t(`common_${part}`);
          return (
            <PickerView
              key={part}
              list={Array.from({ length: last - first + 1 }, (_, index) => name(first + index))}
              selectedIndex={readPart(date, part) - first}
              onPickerSelected={(index) => setDate(withPart(date, part, first + index, bounds))}
            />
          );
        })}
      </View>
    </PickerSheet>
  );
}

const styles = StyleSheet.create({ wheels: { flexDirection: 'row', paddingHorizontal: 12, paddingBottom: 12 } });
