import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import type { Collection } from '#/framework/data/Collection';
import { Orders } from '#/framework/data/Orders';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { membersOf, usePage } from '#/framework/runtime/page/holder';

interface MbOrderBarProps {
  columns: { label: string; field: string }[];
  /** The data set to sort. It repeats its last question, in the chosen order. */
  dataset: string;
  style?: StyleProp<ViewStyle>;
}

/** Sorts the rows of a data set: a tap on a label downwards, the next one upwards, and after the third they come as the server likes. */
export function MbOrderBar({ columns, dataset, style }: MbOrderBarProps) {
  const rows: Collection = membersOf(usePage())[dataset];
  const [order] = rows.question?.orders?.orderData ?? [];

  const sort = (name: string, type?: string) => {
    const param = rows.question?.copy();
    if (!param) return;
    param.setOrders(new Orders({ orderData: type ? [{ name, type }] : [] }));
    param.setPage(1, rows.pageSize);
    return rows.load(param, { ...rows.lastQueryOptions, append: false });
  };

  return (
    <View style={[styles.bar, style]}>
      {columns.map(({ label, field }) => {
        const type = order?.name === field ? order.type : undefined;
        const color = type ? DefaultTheme.themeColor : '#666';
        return (
          <PressArea key={label} onPress={() => sort(field, type ? (type === 'desc' ? 'asc' : undefined) : 'desc')} style={styles.column}>
            <Words color={color} strong={!!type}>
              {label}
            </Words>
            <View style={styles.arrow}>
              {type && (
                <Icon5 type="iconfont_dreva" name={type === 'asc' ? 'icon-sort-up-full' : 'icon-sort-down-full'} size={12} color={color} />
              )}
            </View>
          </PressArea>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: 'white' },
  column: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44, gap: 4 },
  // The arrow's place is always kept, so that its label does not move.
  arrow: { width: 12 },
});
