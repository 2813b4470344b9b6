import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { choose, chosenIn } from '#/framework/components/choice/choices';
import { TagCloud, type TagCloudProps } from '#/framework/components/choice/TagCloud';
import type { Row } from '#/framework/data/entity';
import { FormField } from '#/framework/form/FormField';
import { inForm } from '#/framework/form/inForm';
import { LookupManager, wholeLength } from '#/framework/form/LookupManager';

interface TagProps {
  /** The style of each tag's text. */
  itemStyle?: StyleProp<TextStyle>;
}

/** The choices that the record's definition offers for the field, as tags. A second tap takes one back. */
export class TagField extends FormField<TagProps> {
  private manager = new LookupManager(this);
  private loaded?: Row[];

  componentDidMount() {
    super.componentDidMount();
    if (this.store && !this.manager.lookup.rows) void this.load();
  }

  protected checkSetup() {
    super.checkSetup();
    if (this.definition) this.manager.checkSetup();
  }

  private async load() {
    const { loaded: former } = this;
    // A failed request has been reported.
    const rows = await this.manager.query('', 1, wholeLength).catch(() => []);
    // The page may have given others meanwhile.
    if (this.loaded === former) this.updateData(rows);
  }

  /** Offers these rows from now on. They have the fields of the lookup's own. */
  updateData(rows: Row[]) {
    this.loaded = rows;
    this.forceUpdate();
  }

  private get rows(): Row[] {
    return this.loaded ?? (this.store && this.manager.lookup.rows) ?? [];
  }

  /** Takes all choices back, and reads anew what there is to choose from. */
  reset() {
    super.reset();
    if (!this.isEmpty()) void this.manager.choose([]);
    if (this.loaded) void this.load();
  }

  private async toggle(value: string) {
    const { lookup, source } = this.manager;
    const values = choose(chosenIn(this.getShownValue(), lookup.multiSelect), value, lookup);
    // A value that is not offered any more stays until it is taken back.
    const rows = values.map((chosen) => this.rows.find((row) => String(row[source]) === chosen) ?? { [source]: chosen });
    await this.choose(rows, this.manager);
  }

  protected renderContent() {
    if (!this.store) return null;
    const { rows } = this;
    const { lookup, source, label } = this.manager;
    const values = rows.map((row) => String(row[source]));
    const chosen = chosenIn(this.getShownValue(), lookup.multiSelect);
    return this.draw({
      titles: rows.map((row) => String(row[label])),
      multiSelect: lookup.multiSelect,
      disabled: this.isReadonly,
      isChosen: (index) => chosen.includes(values[index]),
      onPress: (index) => void this.toggle(values[index]),
    });
  }

  protected draw(choices: TagCloudProps): ReactNode {
    return <TagCloud {...choices} itemTitleStyle={this.props.itemStyle} style={{ flexShrink: 1, paddingVertical: 2 }} />;
  }
}

export const MbTagView = inForm(TagField);
