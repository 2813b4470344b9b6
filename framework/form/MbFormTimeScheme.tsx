import { MbTimeScheme, MbTimeSchemeMap } from '#/framework/components/picker/MbTimeScheme';
import { showSheet } from '#/framework/components/picker/sheet';
import { t } from '#/framework/core/i18n';
import { Where } from '#/framework/data/Where';
import { inForm } from '#/framework/form/inForm';
import { PickedField } from '#/framework/form/PickedField';

/** A span of time for a query. Its value is the key of a named span, or the text of one between two moments. */
class TimeSchemeField extends PickedField {
  private span: { start?: Date; end?: Date } = {};

  protected get prompt() {
    return t('MbFormTime_defaultPlaceHolder');
  }

  protected get text() {
    const value = this.getShownValue();
    const known = Object.entries(MbTimeSchemeMap).find(([, key]) => key === value);
    return known?.[0] ?? String(value ?? '');
  }

  /** The condition that rows of that span meet; null without one. */
  getTimeSchemeWhere() {
    const value = this.getShownValue();
    if (!value) return null;
    const where = new Where();
    where.between(this.field, value, 'dbDatetime');
    return where;
  }

  protected press() {
    showSheet(() => (
      <MbTimeScheme
        title={this.title}
        value={this.getShownValue()}
        start={this.span.start}
        end={this.span.end}
        onSelectValue={(value, span) => {
          this.span = span;
          this.onEndEditing(value);
        }}
      />
    ));
  }
}

export const MbFormTimeScheme = inForm(TimeSchemeField);
