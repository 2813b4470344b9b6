import { StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { choose } from '#/framework/components/choice/choices';
import { TagCloud, type TagLook } from '#/framework/components/choice/TagCloud';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import { isNothing } from '#/framework/core/values/isNothing';
import type { Row } from '#/framework/data/entity';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

export interface TagsProps extends TagLook {
  /** The first choice. */
  value?: unknown;
  /** The title above the tags. */
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

interface TagSettings {
  /** The rows, where no data set has them. */
  rows?: Row[];
  /** The field with a tag's text, and the one that tells the rows apart. */
  titleField: string;
  valueField?: string;
  multiSelect?: boolean;
  /** Whether "全部" comes first. It excludes the others. */
  hasAll?: boolean;
  /** How many tags are shown until the member asks for the others. */
  most?: number;
}

interface TagsState {
  /** The rows of the data set, or those given later. */
  rows?: Row[];
  values: unknown[];
  isOpen: boolean;
}

/** Base of the controls that offer rows as tags. */
export abstract class TagsControl<Props = {}> extends RowsControl<TagsProps & Props, TagsState> {
  state: TagsState = { values: this.toValues(this.props.value), isOpen: false };

  protected abstract get settings(): TagSettings;

  /** Runs when a tap has changed the choice. */
  protected abstract report(): void;

  addData(records: ListRecord[]) {
    this.setDataSource(records.map(({ data }) => data));
  }

  /** Shows these rows from now on. Chosen values stay chosen. */
  setDataSource(rows: Row[]) {
    this.setState({ rows });
  }

  /** Chooses without running the page's handler: one value, a list, or a text with commas where several can be chosen. */
  setValue(value: unknown) {
    this.setState({ values: this.toValues(value) });
  }

  reset() {
    this.setValue(undefined);
  }

  /** The chosen values, in the order of choosing. */
  get selectedItems() {
    return this.state.values;
  }

  /** The rows of the chosen values, as far as there are any. */
  get selectedRows() {
    return this.state.values.flatMap((value) => this.rows.find((row) => this.getValueForData(row) === value) ?? []);
  }

  getValueForData(row: Row): unknown {
    const { titleField, valueField = titleField } = this.settings;
    return row[valueField] || row[titleField] || '';
  }

  private toValues(value: unknown): unknown[] {
    if (Array.isArray(value)) return value;
    if (isNothing(value)) return [];
    return this.settings.multiSelect && typeof value === 'string' ? value.split(',') : [value];
  }

  private get rows(): Row[] {
    const { hasAll, titleField, rows = [] } = this.settings;
    const all = hasAll ? [{ [titleField]: t('MbConditionSelection_total') }] : [];
    return [...all, ...(this.state.rows ?? rows)];
  }

  private press(row: Row) {
    const { multiSelect, hasAll } = this.settings;
    const all = hasAll ? t('MbConditionSelection_total') : undefined;
    const values = choose(this.state.values, this.getValueForData(row), { multiSelect, all });
    this.setState({ values }, () => this.report());
  }

  render() {
    const { title, titleStyle, style, itemStyle, itemTitleStyle, itemSelectStyle, itemTitleSelectStyle } = this.props;
    const { titleField, multiSelect, most = 0 } = this.settings;
    const { values, isOpen } = this.state;
    const { rows } = this;
    const isLong = most > 0 && rows.length > most;
    const shown = isLong && !isOpen ? rows.slice(0, most) : rows;
    return (
      <View style={[styles.group, style]}>
        {!!title && (
          <Text style={[styles.title, { fontSize: DefaultTheme.getSize('font-size-medium') }, titleStyle]}>
            {title}
          </Text>
        )}
        <TagCloud
          {...{ itemStyle, itemTitleStyle, itemSelectStyle, itemTitleSelectStyle }}
          titles={shown.map((row) => String(row[titleField] ?? ''))}
          multiSelect={multiSelect}
          isChosen={(index) => values.includes(this.getValueForData(shown[index]))}
          onPress={(index) => this.press(shown[index])}
        />
        {isLong && (
          <PressArea aria-expanded={isOpen} onPress={() => this.setState({ isOpen: !isOpen })} style={styles.more}>
            <Words size="small" quiet>
              {isOpen ? '收起' : '展示全部'}({rows.length})
            </Words>
            <Icon5 type="ii" name={isOpen ? 'chevron-down' : 'chevron-forward'} size={14} color="#666" />
          </PressArea>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  group: { gap: 12 },
  title: { color: '#222', fontWeight: '600' },
  more: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 4, minHeight: 44, paddingHorizontal: 12 },
});
