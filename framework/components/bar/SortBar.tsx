import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { Orders } from '#/framework/data/Orders';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';

export interface Sort {
  field: string;
  type: 'desc' | 'asc';
}

/** As a query takes it. */
export const ordersOf = (sort?: Sort) => new Orders({ orderData: sort ? [{ name: sort.field, type: sort.type }] : [] });

interface SortBarProps {
  columns: { label: string; field: string }[];
  /** Nothing while the rows come as the server likes. */
  sort?: Sort;
  onChange: (sort?: Sort) => void;
  style?: StyleProp<ViewStyle>;
}

/** A tap on a label sorts downwards, the next one upwards, the third no longer. */
export const SortBar = ({ columns, sort, onChange, style }: SortBarProps) => (
  <View style={[styles.bar, style]}>
    {columns.map(({ label, field }) => {
      const type = sort?.field === field ? sort.type : undefined;
      const color = type ? DefaultTheme.themeColor : '#666';
      const next = type === 'asc' ? undefined : ({ field, type: type ? 'asc' : 'desc' } as const);
      return (
        <PressArea key={label} onPress={() => onChange(next)} style={styles.column}>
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

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: 'white' },
  column: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 44, gap: 4 },
  // The label keeps its place when its arrow comes.
  arrow: { width: 12 },
});
