import { DatePickerModal } from '#/framework/components/DatePickerModal';
import type { DateBounds } from '#/framework/components/dateParts';
import { t } from '#/framework/core/i18n';
import { DateFunc } from '#/framework/core/values/DateFunc';
import { timePattern } from '#/framework/data/values';
import { inForm } from '#/framework/form/inForm';
import { PickedField } from '#/framework/form/PickedField';

interface TimeProps extends DateBounds {
  /** What is shown, chosen and stored: "yyyy-MM-dd" a day, "HH:mm" a time. By itself, what the field can hold. */
  format?: string;
}

class TimeField extends PickedField<TimeProps> {
  private get format() {
    return this.props.format ?? (this.definition?.dbtype === 'dbDate' ? 'yyyy-MM-dd' : timePattern);
  }

  protected get prompt() {
    return t('MbFormTime_defaultPlaceHolder');
  }

  /** A text that is no time is shown as it is. */
  protected get text() {
    const value = this.getShownValue();
    return DateFunc.format(value, this.format) || String(value ?? '');
  }

  protected press() {
    const { minimumDate, maximumDate } = this.props;
    DatePickerModal.show({
      title: this.title,
      format: this.format,
      date: DateFunc.strToDate(this.getShownValue()) || undefined,
      minimumDate,
      maximumDate,
      onSelectDate: (date) => this.onEndEditing(DateFunc.format(date, this.format)),
    });
  }
}

/** A date or a time. */
export const MbFormTime = inForm(TimeField);
