import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { filterByRow } from '#/framework/components/choice/filterByRow';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import type { Row } from '#/framework/data/entity';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Busy } from '#/framework/runtime/layout/Busy';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';
import type { QueryCondition } from '#/framework/runtime/navigation/PushUtils';

interface FilterProps {
  /** The field with a tag's text. */
  showField: string;
  /** The data set that a tag narrows … */
  target?: string;
  /** … and how: `target` is a field of its rows, `source` one of the tag. */
  queryCdions?: QueryCondition[];
  /** How many tags stand in a line. Further lines open on a press. */
  defaultTagCount?: number;
  /** Whether "全部" comes first. */
  showAllButton?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Takes the place of the filter. It gets the chosen tag, or nothing for "全部". */
  tagChanged?: (tag?: Row) => void;
}

interface FilterState {
  /** The tags, undefined until they have come. */
  tags?: ListRecord[];
  hasFailed?: boolean;
  chosen?: ListRecord;
  isOpen?: boolean;
}

/** The rows of a data set as tags that narrow another one. */
export class MbTagsFilter extends RowsControl<FilterProps, FilterState> {
  state: FilterState = {};

  addData(records: ListRecord[]) {
    const dataSet = this.page[this.props.dataset!];
    // An empty data set means something only after the first answer.
    if (records.length || dataSet.lastParam) this.setState({ tags: [...records], hasFailed: false });
  }

  loadError() {
    this.setState({ hasFailed: true });
  }

  private reload = () => {
    this.setState({ tags: undefined, hasFailed: false });
    void this.page[this.props.dataset!].reload();
  };

  private choose(chosen?: ListRecord) {
    if (chosen === this.state.chosen) return;
    this.setState({ chosen });
    const { id, target, queryCdions = [] } = this.props;
    if (this.handles('tagChanged')) this.fire('tagChanged', chosen?.data);
    else if (target) void filterByRow(this.page[target], id!, queryCdions, chosen?.data);
  }

  render() {
    const { showField, defaultTagCount = 4, showAllButton = true, style } = this.props;
    const { tags, hasFailed, chosen, isOpen } = this.state;
    if (hasFailed || (tags && !tags.length && !showAllButton)) {
      return (
        <PressArea onPress={this.reload} style={[styles.alone, style]}>
          <Words size="small">
            {t(hasFailed ? 'MbTagsFilter_hintQueryError' : 'common_nodata')}
            <Text style={{ color: DefaultTheme.themeColor }}>{`  ${t('common_refresh')}`}</Text>
          </Words>
        </PressArea>
      );
    }
    if (!tags) return <Busy style={[styles.alone, style]} />;

    // The button that shows the others takes a place in the first line, too.
    const room = defaultTagCount - Number(showAllButton);
    const isLong = tags.length > room;
    const first = isLong ? tags.slice(0, room - 1) : tags;
    const width = `${100 / defaultTagCount}%` as const;
    const cell = (tag?: ListRecord) => (
      <PressArea
        key={tag?.id ?? 'all'}
        accessibilityRole="radio"
        aria-checked={tag === chosen}
        onPress={() => this.choose(tag)}
        style={[styles.cell, { width }]}
      >
        <Words
          size="small"
          numberOfLines={1}
          color={tag === chosen ? DefaultTheme.themeColor : undefined}
          strong={tag === chosen}
        >
          {tag ? tag.data[showField] : t('MbTagsFilter_showAllTitle')}
        </Words>
      </PressArea>
    );
    return (
      <View accessibilityRole="radiogroup" style={[styles.grid, style]}>
        {showAllButton && cell()}
        {first.map(cell)}
        {isLong && (
          <PressArea
            accessibilityLabel="更多"
            aria-expanded={!!isOpen}
            onPress={() => this.setState({ isOpen: !isOpen })}
            style={[styles.cell, { width }]}
          >
            <Icon5 type="ii" name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color="#666" />
          </PressArea>
        )}
        {isOpen && tags.slice(first.length).map(cell)}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  alone: { minHeight: 44, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: 'white' },
  cell: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.lineColor,
  },
});
