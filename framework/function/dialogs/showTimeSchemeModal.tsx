import { MbTimeScheme } from '#/framework/components/picker/MbTimeScheme';
import { showSheet } from '#/framework/components/picker/sheet';
import { DateFunc, type Time } from '#/framework/core/values/DateFunc';

interface TimeSchemeOptions {
  /** 1 asks for a span between two moments, anything else offers named spans first. */
  status?: number;
  value?: Time;
  startDate?: Time;
  /** The end of the span. The answer calls it `endDate`. */
  endData?: Time;
  onSelectValue: (answer: { value: string; startDate?: Date; endDate?: Date }) => void;
}

const toDate = (time: Time) => DateFunc.strToDate(time) || undefined;

/** Asks for a span of time. There is no answer when the sheet is closed without a choice. */
export function showTimeSchemeModal({
  status = 1,
  value = new Date(),
  startDate = value,
  endData,
  onSelectValue,
}: TimeSchemeOptions) {
  showSheet(() => (
    <MbTimeScheme
      status={status}
      value={value}
      start={toDate(startDate)}
      end={toDate(endData)}
      onSelectValue={(chosen, { start, end }) => onSelectValue({ value: chosen, startDate: start, endDate: end })}
    />
  ));
}
