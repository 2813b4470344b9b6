import type { StyleProp, ViewStyle } from 'react-native';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { TabStrip } from '#/framework/components/tabs/TabStrip';
import { t } from '#/framework/core/i18n';

interface MbTabViewProps {
  /** Without a data set: texts, or rows. */
  data?: any[];
  /** The field of a row that is read. */
  titleField?: string;
  /** "全部" comes before the rows. */
  showAllItem?: boolean;
  defaultIndex?: number;
  /** The chosen title is underlined, or it is filled. */
  type?: 'indicator' | 'solid';
  tintColor?: string;
  normalColor?: string;
  style?: StyleProp<ViewStyle>;
  /** Without a row for "全部". */
  pageChanged?: (index: number, row?: any) => void;
}

/** Titles of which one is chosen. What that changes is the page's affair. */
export class MbTabView extends RowsControl<MbTabViewProps, { rows?: any[]; index: number }> {
  state: { rows?: any[]; index: number } = { index: this.props.defaultIndex ?? 0 };

  addData(records: ListRecord[]) {
    this.data = records.map(({ data }) => data);
  }

  set data(rows: any[]) {
    this.setState({ rows });
  }

  setIndex(index: number) {
    if (index === this.state.index) return;
    const { showAllItem, data = [] } = this.props;
    const { rows = data } = this.state;
    this.setState({ index }, () => this.fire('pageChanged', index, rows[index - Number(!!showAllItem)]));
  }

  render() {
    const { data = [], titleField, showAllItem, type, tintColor, normalColor, style } = this.props;
    const { rows = data, index } = this.state;
    const titles = rows.map((row) => String(titleField ? (row[titleField] ?? '') : row));
    return (
      <TabStrip
        titles={showAllItem ? [t('MbTabView_showAllItemTitle'), ...titles] : titles}
        index={index}
        onSelect={(chosen) => this.setIndex(chosen)}
        isSolid={type === 'solid'}
        tintColor={tintColor}
        normalColor={normalColor}
        style={style}
      />
    );
  }
}
