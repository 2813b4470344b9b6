/*
 * Draws rows as a pie with a legend beside it. The rows come from `addData` once it has been
 * called, and from the `data` prop until then. Each render turns them into numbers, adds these up
 * and gives every row a dash on a circle as long as its share. Parts and legend entries are
 * matched by index alone, so no row may be dropped on the way.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import type { Row } from '#/framework/data/entity';
import { Words } from '#/framework/runtime/layout/Words';

interface MbPieChartProps {
  /** The rows to show when there is no data set. */
  data?: Row[];
  /** The field that names a part, and the one that says how large it is. */
  groupField: string;
  valueField: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * A function, so that the theme colour is read at each render and not once at import.
 */
const colours = () => [DefaultTheme.themeColor, '#5470c6', '#91cc75', '#fac858', '#ee6666', '#73c0de'];

/** How the rows share a whole. */
export class MbPieChart extends RowsControl<MbPieChartProps, { rows?: Row[] }> {
  state: { rows?: Row[] } = {};

  addData(records: ListRecord[]) {
    this.setState({ rows: records.map(({ data }) => data) });
  }

  render() {
    const { data = [], groupField, valueField, size = 160, style } = this.props;
    // An empty list from `addData` still wins over `data`, as only undefined falls back.
    const { rows = data } = this.state;
    // Missing, unreadable and negative values become 0: the row keeps its place in the legend but
    // takes no room in the pie.
    const values = rows.map((row) => Math.max(Number(row[valueField]) || 0, 0));
    const total = values.reduce((sum, value) => sum + value, 0);
    const palette = colours();
    const colourOf = (index: number) => palette[index % palette.length];
    // Each part is a piece of a line as thick as the pie's radius.
    const radius = size / 4;
    // With size 160 the radius is 40 and the stroke 80 wide, so it reaches from the centre to the
    // edge; the way around is about 251.3.
    const around = 2 * Math.PI * radius;
    let before = 0;
    return (
      <View style={[styles.chart, style]}>
        <Svg width={size} height={size} style={styles.fromTop}>
          {total > 0 &&
            values.map((value, index) => {
              // Values 1 and 3 give dashes of about 62.8 and 188.5, the second moved on by 62.8.
              // The gap is a full turn long, so no dash shows twice.
              const start = before;
              before += (value / total) * around;
              return (
                <Circle
                  key={index}
                  cx={size / 2}
                  cy={size / 2}
                  r={radius}
                  fill="none"
                  stroke={colourOf(index)}
                  strokeWidth={2 * radius}
                  strokeDasharray={[before - start, around]}
                  strokeDashoffset={-start}
                />
              );
            })}
        </Svg>
        <View style={styles.legend}>
          {rows.map((row, index) => (
            <View key={index} style={styles.entry}>
              <View style={[styles.mark, { backgroundColor: colourOf(index) }]} />
              <Words size="small" numberOfLines={1} style={styles.name}>
                {row[groupField]}
              </Words>
              <Words size="small" quiet style={styles.value}>
                {values[index]}
              </Words>
            </View>
          ))}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  chart: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  fromTop: { transform: [{ rotate: '-90deg' }] },
  legend: { flex: 1, gap: 8 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  mark: { width: 10, height: 10, borderRadius: 5 },
  name: { flex: 1 },
  value: { fontVariant: ['tabular-nums'] },
});
