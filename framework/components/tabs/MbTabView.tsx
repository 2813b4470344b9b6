import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { TabStrip, type TabLook } from '#/framework/components/tabs/TabStrip';
import { t } from '#/framework/core/i18n';
import { Words } from '#/framework/runtime/layout/Words';

interface MbTabViewProps extends TabLook {
  /** The titles as texts or rows, where no data set has them. */
  data?: any[];
  /** The field with a row's title. */
  titleField?: string;
  /** Whether "全部" comes before the rows. */
  showAllItem?: boolean;
  defaultIndex?: number;
  /** 'indicator' underlines the chosen title, 'solid' fills it. */
  type?: 'indicator' | 'solid';
  style?: StyleProp<ViewStyle>;
  /** Runs when another title is chosen. For "全部" there is no row. */
  pageChanged?: (index: number, row?: any) => void;
}

/** A row of titles, one of them chosen. The page itself changes what it shows. */
export class MbTabView extends RowsControl<MbTabViewProps, { rows?: any[]; index: number }> {
  state: { rows?: any[]; index: number } = { index: this.props.defaultIndex ?? 0 };

  addData(records: ListRecord[]) {
    this.data = records.map(({ data }) => data);
  }

  set data(rows: any[]) {
    if (Array.isArray(rows)) this.setState({ rows });
    else console.warn('TabView设置值必须为Array对象');
  }

  setIndex(index: number) {
    if (index === this.state.index) return;
    const { showAllItem, data = [] } = this.props;
    const { rows = data } = this.state;
    this.setState({ index }, () => this.fire('pageChanged', index, rows[index - Number(!!showAllItem)]));
  }

  /** Whether the rows are known. A data set that nobody has loaded yet may still bring some. */
  private get isSure() {
    const { dataset } = this.props;
    return !dataset || !!this.page[dataset].lastParam;
  }

  render() {
    const { data = [], titleField, showAllItem, type, style } = this.props;
    const { tintColor, normalColor, tabStyle, titleStyle, indicatorStyle } = this.props;
    const { rows = data, index } = this.state;
    const titles = rows.map((row) => String(titleField ? (row[titleField] ?? '') : row));
    if (!titles.length && !showAllItem && this.isSure) {
      return (
        <Words quiet style={styles.nothing}>
          {t('common_nodata')}
        </Words>
      );
    }
    return (
      <TabStrip
        titles={showAllItem ? [t('MbTabView_showAllItemTitle'), ...titles] : titles}
        index={index}
        onSelect={(chosen) => this.setIndex(chosen)}
        isSolid={type === 'solid'}
        {...{ tintColor, normalColor, tabStyle, titleStyle, indicatorStyle }}
        style={style}
      />
    );
  }
}

const styles = StyleSheet.create({ nothing: { padding: 12, textAlign: 'center' } });
