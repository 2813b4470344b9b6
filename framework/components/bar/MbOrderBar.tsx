import type { StyleProp, ViewStyle } from 'react-native';
import { ordersOf, SortBar, type Sort } from '#/framework/components/bar/SortBar';
import { Control } from '#/framework/runtime/page/Control';

interface MbOrderBarProps {
  columns: { label: string; field: string }[];
  /** Its last query is asked again in the chosen order. */
  dataset: string;
  style?: StyleProp<ViewStyle>;
}

/** Sorts the rows of a data set. Where a page decides itself what it loads, a `SortBar` tells it the order. */
export class MbOrderBar extends Control<MbOrderBarProps, { sort?: Sort }> {
  state: { sort?: Sort } = {};

  /** Nothing is sorted any more. Whoever says so loads the rows, too. */
  clear() {
    this.setState({ sort: undefined });
  }

  private change = (sort?: Sort) => {
    this.setState({ sort });
    const dataSet = this.page[this.props.dataset];
    const param = dataSet.asked?.copy();
    if (!param) return;
    param.setOrders(ordersOf(sort));
    param.setPage(1, dataSet.pageSize);
    dataSet.load(param, { ...dataSet.lastQueryOptions, append: false });
  };

  render() {
    const { columns, style } = this.props;
    return <SortBar columns={columns} sort={this.state.sort} onChange={this.change} style={style} />;
  }
}
