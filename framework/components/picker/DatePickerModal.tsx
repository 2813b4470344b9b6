import { useRef, useState } from 'react';
import { firstDate, wholeDate, type DateBounds } from '#/framework/components/picker/dateParts';
import { DateWheels } from '#/framework/components/picker/DateWheels';
import { PickerSheet } from '#/framework/components/picker/PickerSheet';
import { showSheet } from '#/framework/components/picker/sheet';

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

function DatePicker({ title, format, date: present = new Date(), onSelectDate, close, ...bounds }: DatePickerProps) {
  const [date, setDate] = useState(() => firstDate(present, format));
  // A wheel that still turns comes to rest while the sheet slides away.
  const newest = useRef(date);
  newest.current = date;
  const answer = () => onSelectDate(wholeDate(newest.current, format));
  return (
    <PickerSheet title={title} cancel={() => close()} confirm={() => close(answer)}>
      <DateWheels format={format} date={date} onChange={setDate} {...bounds} />
    </PickerSheet>
  );
}
