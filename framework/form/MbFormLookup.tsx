import { StyleSheet } from 'react-native';
import { PickerSheet } from '#/framework/components/PickerSheet';
import { PressArea } from '#/framework/components/PressArea';
import { showSheet } from '#/framework/components/sheet';
import { uriconfig } from '#/framework/core/config';
import { t } from '#/framework/core/i18n';
import { request } from '#/framework/core/request';
import type { Row } from '#/framework/data/entity';
import { queryHelper } from '#/framework/data/queryHelper';
import { inForm } from '#/framework/form/inForm';
import { LookupList } from '#/framework/form/LookupList';
import { TextField } from '#/framework/form/MbFormField';
import { Icon5 } from '#/framework/runtime/Icon5';
import { navigate } from '#/framework/runtime/navigation';

/** Where a field's value comes from: rows of another entity, which the server knows by the field's name. */
export interface Lookup {
  /** The record's fields that a chosen row fills, each with the row's own field. */
  returnFields: Record<string, string>;
  /** Values that the offered rows have. */
  where?: Row;
  /** Long lists get a page of their own. */
  popType?: 'dropDown' | 'popUp';
}

/** Chosen from a list or typed: a typed text must be in the list. */
export class LookupField extends TextField {
  private rows?: Promise<Row[]>;
  private turn = 0;

  componentWillUnmount() {
    this.turn++;
    super.componentWillUnmount();
  }

  private get lookup(): Lookup {
    return this.definition!.lookup;
  }

  /** The field of the list's rows that names them. */
  get label() {
    return this.lookup.returnFields[this.props.field!];
  }

  load = () => {
    const { modelFile, funcPath } = this.store!;
    const condition = { ...this.lookup.where, $pageIndex: -1, $pageSize: -1 };
    const extParam = { __searchField: this.props.field };
    const ask = () => queryHelper.query(condition, modelFile, funcPath, { request, url: uriconfig.queryUrl, extParam });
    this.rows ??= ask().then(({ dataPack }) => dataPack.rows as Row[]);
    this.rows.catch(() => (this.rows = undefined));
    return this.rows;
  };

  choose = (row: Row) => {
    this.turn++;
    const pairs = Object.entries(this.lookup.returnFields);
    this.write(Object.fromEntries(pairs.map(([target, source]) => [target, row[source] ?? null])));
    this.fire('onEndEditing', row[this.label]);
  };

  async onEndEditing(typed: unknown) {
    const text = String(typed ?? '');
    const turn = ++this.turn;
    if (text === String(this.getCurValue() ?? '')) return super.onEndEditing(typed);
    if (!text) return this.choose({});

    this.page.showHUD(t('MbFormField_inputCheck'), 'indicator', 60);
    const rows = await this.load().catch(() => []);
    this.page.dismissHUD();
    if (turn !== this.turn) return;
    const found = rows.find((row) => row[this.label] === text);
    if (found) this.choose(found);
    else this.setState({ value: undefined, refusal: t('MbFormComponent_queryResultNull') });
  }

  private open = () => {
    const { label, load, choose, title } = this;
    const value = this.getCurValue();
    if (this.lookup.popType === 'popUp') return navigate('lookupView', { title, label, value, load, choose });
    showSheet((close) => (
      <PickerSheet title={title} cancel={() => close()}>
        <LookupList label={label} value={value} load={load} choose={(row) => close(() => choose(row))} />
      </PickerSheet>
    ));
  };

  protected renderContent() {
    return (
      <>
        {super.renderContent()}
        {!this.isReadonly && (
          <PressArea accessibilityLabel={t('common_look')} onPress={this.open} style={styles.button}>
            <Icon5 type="ii" name="search" size={18} />
          </PressArea>
        )}
      </>
    );
  }
}

/** A value out of another entity's rows. */
export const MbFormLookup = inForm(LookupField);

const styles = StyleSheet.create({
  button: { width: 40, minHeight: 40, alignItems: 'flex-end', justifyContent: 'center' },
});
