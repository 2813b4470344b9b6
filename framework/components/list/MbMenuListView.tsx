import { ScrollView, StyleSheet, Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { filterByRow } from '#/framework/components/choice/filterByRow';
import { MbListView } from '#/framework/components/list/MbListView';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import type { Row } from '#/framework/data/entity';
import type { QueryCondition } from '#/framework/runtime/navigation/PushUtils';
import { alert } from '#/framework/runtime/overlays/Alert5';

interface MenuProps {
  leftMenuDataSource: Row[];
  /** The field with an entry's text. */
  titleField?: string;
  /** The conditions that narrow the rows to an entry: `target` is a field of the rows, `source` one of the entry. */
  queryCdions?: QueryCondition[];
  /** Gives the value for a condition, in place of the entry's own field. */
  rightFilterExp?: (entry: Row, target: string, source: string) => unknown;
  /** Runs on a tap on an entry, in place of narrowing the rows. */
  onLeftMenuTaped?: (entry: Row, index: number) => void;
  leftMenuWidth?: number;
  leftMenuItemContainerStyle?: StyleProp<ViewStyle>;
  leftTitleStyle?: StyleProp<TextStyle>;
  leftTitleSelectedStyle?: StyleProp<TextStyle>;
  leftBackSelectedColor?: string;
}

/**
 * A list beside a menu whose entries narrow it. The first entry is marked at first; it counts when it is tapped. Further
 * pages load, and a pull loads anew, unless the page says otherwise.
 */
export class MbMenuListView extends MbListView<MenuProps> {
  static defaultProps = { refreshable: true, pagination: true };

  private chosen = 0;

  private press(entry: Row, index: number) {
    const { id, queryCdions, rightFilterExp } = this.props;
    this.chosen = index;
    this.setState({});
    if (this.handles('onLeftMenuTaped')) this.fire('onLeftMenuTaped', entry, index);
    else if (id && queryCdions) void filterByRow(this.getDataset(), id, queryCdions, entry, rightFilterExp);
    else alert(t('common_hint'), '左侧菜单点击事件未处理或未配置过滤右侧过滤条件等！');
  }

  private renderEntry = (entry: Row, index: number) => {
    const { titleField = 'title', leftMenuItemContainerStyle, leftTitleStyle, leftTitleSelectedStyle } = this.props;
    const { leftBackSelectedColor: backgroundColor = 'white' } = this.props;
    const isChosen = index === this.chosen;
    const fontSize = DefaultTheme.getSize('font-size-normal');
    return (
      <PressArea
        key={index}
        accessibilityRole="tab"
        aria-selected={isChosen}
        onPress={() => this.press(entry, index)}
        style={[styles.entry, leftMenuItemContainerStyle, isChosen && { backgroundColor }]}
      >
        <Text
          numberOfLines={2}
          style={[
            styles.title,
            { fontSize },
            leftTitleStyle,
            isChosen && [{ color: DefaultTheme.themeColor, fontWeight: '600' }, leftTitleSelectedStyle],
          ]}
        >
          {entry[titleField]}
        </Text>
      </PressArea>
    );
  };

  render() {
    const { leftMenuDataSource, leftMenuWidth = 100 } = this.props;
    return (
      <View style={styles.panes}>
        <ScrollView
          role="tablist"
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={[styles.menu, { width: leftMenuWidth }]}
        >
          {leftMenuDataSource.map(this.renderEntry)}
        </ScrollView>
        <View style={styles.list}>{super.render()}</View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  panes: { flex: 1, flexDirection: 'row', backgroundColor: 'white' },
  menu: { flexGrow: 0, flexShrink: 0, backgroundColor: '#f5f5f7' },
  entry: { minHeight: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6, paddingVertical: 8 },
  title: { color: '#444', textAlign: 'center' },
  list: { flex: 1 },
});
