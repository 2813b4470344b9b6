import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Orders } from '#/framework/data/Orders';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Control } from '#/framework/runtime/page/Control';

interface Column {
  label: string;
  /** Without one the rows come as the server likes. */
  field?: string;
}

interface MbOrderBarProps {
  columns: Column[];
  /** Its last query is asked again in the chosen order. Without it `onOrderChange` sees to that. */
  dataset?: string;
  onOrderChange?: (orders: Orders, column?: Column) => void;
  style?: StyleProp<ViewStyle>;
}

interface OrderState {
  column?: Column;
  type?: 'desc' | 'asc';
}

/** Sorts a list: a tap on a label sorts downwards, the next one upwards, the third no longer. */
export class MbOrderBar extends Control<MbOrderBarProps, OrderState> {
  state: OrderState = {};

  /** Nothing is sorted any more. Whoever says so loads the rows, too. */
  clear() {
    this.setState({ column: undefined, type: undefined });
  }

  private pressed(column: Column) {
    const type = column.label !== this.state.column?.label ? 'desc' : this.state.type === 'desc' ? 'asc' : undefined;
    this.setState(type ? { column, type } : { column: undefined, type });
    const orders = new Orders();
    if (type && column.field) orders.addOrder(column.field, type);
    if (this.props.dataset) this.sort(orders);
    else this.fire('onOrderChange', orders, type && column);
  }

  private sort(orders: Orders) {
    const dataSet = this.page[this.props.dataset!];
    const param = dataSet.lastParam?.copy();
    if (!param) return;
    param.setOrders(orders);
    param.setPage(1, dataSet.pageSize);
    dataSet.load(param, { ...dataSet.lastQueryOptions, append: false });
  }

  render() {
    const { columns, style } = this.props;
    const { column, type } = this.state;
    return (
      <View style={[styles.bar, style]}>
        {columns.map((one) => {
          const isChosen = one.label === column?.label;
          const color = isChosen ? DefaultTheme.themeColor : '#666';
          return (
            <PressArea key={one.label} onPress={() => this.pressed(one)} style={styles.column}>
              <Text style={{ color, fontSize: DefaultTheme.getSize('font-size-normal') }}>{one.label}</Text>
              <View style={styles.arrow}>
                {isChosen && (
                  <Icon5
                    type="iconfont_dreva"
                    name={type === 'asc' ? 'icon-sort-up-full' : 'icon-sort-down-full'}
                    size={12}
                    color={color}
                  />
                )}
              </View>
            </PressArea>
          );
        })}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: 'white' },
  column: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 44, gap: 4 },
  arrow: { width: 12 },
});
