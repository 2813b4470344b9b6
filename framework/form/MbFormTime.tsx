import { firstDate, partsOf, withPart } from '#/framework/components/picker/dateParts';
import { DatePickerModal } from '#/framework/components/picker/DatePickerModal';
import { t } from '#/framework/core/i18n';
import { DateFunc, type Time } from '#/framework/core/values/DateFunc';
import { timePattern } from '#/framework/data/values';
import { inForm } from '#/framework/form/inForm';
import { PickedField } from '#/framework/form/PickedField';

interface TimeProps {
  /** The first and the last moment that can be chosen. */
  minimumDate?: Time;
  maximumDate?: Time;
  /** The parts to show, choose and store: "yyyy-MM-dd" is a day, "HH:mm" a time. Without it, all that the field can hold. */
  format?: string;
  /** The form to store, where it is another one. "x" are milliseconds, as timestamps have them. */
  valueFormat?: string;
  /** Where the wheels stand while there is no value, such as "09:00". Without it they stand at the present time. */
  firstOffer?: string;
}

const dateOf = (time: Time) => DateFunc.strToDate(time) || undefined;

export class TimeField extends PickedField<TimeProps> {
  private get format() {
    return this.props.format ?? (this.definition?.dbtype === 'dbDate' ? 'yyyy-MM-dd' : timePattern);
  }

  protected get prompt() {
    return t('MbFormTime_defaultPlaceHolder');
  }

  private get date() {
    const value = this.getShownValue();
    const [part, ...others] = partsOf(this.format);
    // The field holds a year, a month or a day alone.
    if (value && part && !others.length && /^\d{1,4}$/.test(value)) {
      return withPart(firstDate(new Date(), this.format), part, Number(value));
    }
    return DateFunc.strToDate(/^\d{11,}$/.test(value) ? Number(value) : value) || undefined;
  }

  /** A text that is no time is shown as it is. */
  protected get text() {
    return DateFunc.format(this.date, this.format) || super.text;
  }

  private stored(date: Date) {
    const { valueFormat = this.definition?.dbtype === 'dbTimestamp' ? 'x' : this.format } = this.props;
    return valueFormat === 'x' ? String(date.getTime()) : DateFunc.format(date, valueFormat);
  }

  protected press() {
    this.showDatePicker();
  }

  showDatePicker() {
    const { minimumDate, maximumDate, firstOffer } = this.props;
    DatePickerModal.show({
      title: this.title,
      format: this.format,
      date: this.date ?? dateOf(firstOffer),
      minimumDate: dateOf(minimumDate),
      maximumDate: dateOf(maximumDate),
      onSelectDate: (date) => this.onEndEditing(this.stored(date)),
    });
  }
}

/** A date or a time. */
export const MbFormTime = inForm(TimeField);
