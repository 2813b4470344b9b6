import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { firstDate, readPart, wholeDate, withPart, type DateBounds } from '#/framework/components/picker/dateParts';
import { DateWheels } from '#/framework/components/picker/DateWheels';
import { PickerSheet } from '#/framework/components/picker/PickerSheet';
import { showSheet } from '#/framework/components/picker/sheet';
import { gradientStyle } from '#/framework/runtime/layout/boxStyle';

interface DatePickerConfig extends Pick<DateBounds, 'minuteInterval'> {
  title?: string;
  titleColor?: string;
  titleBackgroundColor?: string;
  /** The colour behind the wheels, the colour into which their ends fade, and that of their text. */
  backgroundColor?: string;
  fadeToColor?: string;
  textColor?: string;
}

interface DatePickerOptions extends DateBounds {
  title?: string;
  config?: DatePickerConfig;
  /** The parts to choose: "yyyy-MM-dd" for a day, "HH:mm" for a time. */
  format: string;
  /** The date on which the wheels begin. */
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

function DatePicker({ title, config = {}, format, date: present = new Date(), onSelectDate, close, ...given }: DatePickerProps) {
  const { minuteInterval, titleColor, titleBackgroundColor, backgroundColor, fadeToColor, textColor } = config;
  const bounds = { minuteInterval, ...given };
  const [date, setDate] = useState(() => {
    const first = firstDate(present, format);
    return withPart(first, 'year', readPart(first, 'year'), bounds);
  });
  // A wheel that is still turning comes to rest while the sheet slides away, and that choice counts.
  const newest = useRef(date);
  newest.current = date;
  const answer = () => onSelectDate(wholeDate(newest.current, format));
  const look = textColor ? { itemTextColor: textColor, itemSelectedColor: textColor } : undefined;
  return (
    <PickerSheet
      {...{ titleColor, titleBackgroundColor }}
      title={title ?? config.title}
      cancel={() => close()}
      confirm={() => close(answer)}
    >
      <View style={{ backgroundColor }}>
        <DateWheels format={format} date={date} look={look} onChange={setDate} {...bounds} />
        {fadeToColor && (
          <View style={[styles.fade, gradientStyle({ colors: [fadeToColor, 'transparent', 'transparent', fadeToColor] })]} />
        )}
      </View>
    </PickerSheet>
  );
}

const styles = StyleSheet.create({ fade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
