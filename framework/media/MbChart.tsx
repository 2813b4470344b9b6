/*
 * Draws the figures of data rows as a bar or line chart, with axes, tick lines and a legend. The
 * rows come from addData or, until it has stored some, from the `data` prop. Chart turns them into
 * one series for each value field, and Frame works out the scale from all series together. Frame
 * then hands a Plan of coordinate functions to `draw`, the one step that the bar and the line
 * chart fill in themselves.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Circle, Line, Polyline, Rect, Text } from 'react-native-svg';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { Strip } from '#/framework/components/list/Strip';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { t } from '#/framework/core/i18n';
import type { Row } from '#/framework/data/entity';
import { ticksOf } from '#/framework/media/chartScale';
import { Words } from '#/framework/runtime/layout/Words';
import { alert } from '#/framework/runtime/overlays/Alert5';

interface ChartProps {
  /** The rows to show when there is no data set. */
  data?: Row[];
  /** The field that names a place on the x axis. */
  groupField: string;
  /** The fields with the figures: one series for each, by the field's label. */
  valueFields: string[];
  height?: number;
  style?: StyleProp<ViewStyle>;
}

interface ChartState {
  /**
   * Undefined until addData has stored rows; from then on these win over the `data` prop.
   */
  rows?: Row[];
  labels: Record<string, string>;
}

interface Series {
  label: string;
  colour: string;
  /**
   * In the order of the rows, so an index here is also the row number that Plan.x takes.
   */
  values: number[];
}

/** Where things stand in the drawing. */
interface Plan {
  /** The middle of a row's place, and its width. */
  x: (row: number) => number;
  slot: number;
  /**
   * A larger value gives a smaller result, because y grows downwards in SVG.
   */
  y: (value: number) => number;
}

/**
 * A function, so that the theme colour is read at each render and not once at loading. There are
 * six colours; a seventh series falls back to grey in render.
 */
const colours = () => [DefaultTheme.themeColor, '#5470c6', '#91cc75', '#fac858', '#ee6666', '#73c0de'];
const axis = { left: 44, top: 20, bottom: 26 };

/** Base of charts over the rows of a data set. */
abstract class Chart extends RowsControl<ChartProps, ChartState> {
  state: ChartState = { labels: {} };

  /** An empty list changes nothing. */
  addData(records: ListRecord[]) {
    if (!records.length) return;
    // The labels are taken from the first record alone. A field without a label goes by its own
    // name.
    const { fields = {} } = records[0] as { fields?: Record<string, { label?: string }> };
    const labels = Object.fromEntries(this.props.valueFields.map((name) => [name, fields[name]?.label ?? name]));
    // The new rows replace the earlier ones; they are not appended.
    this.setState({ rows: records.map(({ data }) => data), labels });
  }

  loadError(_records: ListRecord[], info?: { response?: unknown }) {
    // JSON.stringify gives undefined when there is no response, hence the empty text.
    alert(t('Charts_queryError'), JSON.stringify(info?.response) ?? '');
  }

  /**
   * The result is placed inside the Svg, above the tick lines, so it must consist of SVG elements.
   */
  protected abstract draw(series: Series[], plan: Plan): ReactNode;

  render() {
    const { data = [], groupField, valueFields, height = 200, style } = this.props;
    const { rows = data, labels } = this.state;
    // What is not a number counts as 0: "12.5" becomes 12.5, while "n/a" or a missing field
    // becomes 0 and is still drawn.
    const series = valueFields.map((name, index) => ({
      label: labels[name] ?? name,
      colour: colours()[index] ?? '#8A8A96',
      values: rows.map((row) => Number(row[name]) || 0),
    }));
    return (
      <View style={style}>
        <Frame names={rows.map((row) => String(row[groupField] ?? ''))} series={series} height={height} draw={(plan) => this.draw(series, plan)} />
        <View style={styles.legend}>
          {series.map(({ label, colour }) => (
            <View key={label} style={styles.entry}>
              <View style={[styles.mark, { backgroundColor: colour }]} />
              <Words size="small">{label}</Words>
            </View>
          ))}
        </View>
      </View>
    );
  }
}

interface FrameProps {
  names: string[];
  series: Series[];
  height: number;
  draw: (plan: Plan) => ReactNode;
}

/** The axes. Many places make the drawing wider than the screen. */
function Frame({ names, series, height, draw }: FrameProps) {
  const room = useWindowDimensions().width - 72;
  // The places share the room, but none is narrower than 44. In a window 390 wide, 274 remain:
  // five names get 54.8 each, while twelve would get 22.8, so they take 44 and the drawing grows
  // to 572. The inner maximum avoids dividing by zero without names.
  const slot = Math.max((room - axis.left) / Math.max(names.length, 1), 44);
  const width = axis.left + slot * names.length;
  const ticks = ticksOf(series.flatMap(({ values }) => values));
  // Relies on the ticks running from lowest to highest.
  const [low, high] = [ticks[0], ticks.at(-1)!];
  // With a height of 200 the plot is 154 high. For ticks from 0 to 10, the value 10 lies at 20, 5
  // at 97 and 0 at 174.
  const y = (value: number) => axis.top + ((high - value) / (high - low)) * (height - axis.top - axis.bottom);
  const x = (row: number) => axis.left + (row + 0.5) * slot;
  // The drawing in words, for screen readers: each series with its names and values.
  const said = series.map(({ label, values }) => `${label}：${names.map((name, row) => `${name} ${values[row]}`).join('，')}`);
  return (
    <Strip tabIndex={0}>
      <Svg width={width} height={height} accessibilityLabel={said.join('。')}>
        {ticks.map((tick) => (
          <Fragment key={tick}>
            <Line x1={axis.left} x2={width} y1={y(tick)} y2={y(tick)} stroke="#e6e6e6" />
            <Text x={axis.left - 6} y={y(tick) + 4} fontSize={11} fill="#666" textAnchor="end">
              {tick}
            </Text>
          </Fragment>
        ))}
        {draw({ x, y, slot })}
        {names.map((name, row) => (
          <Text key={row} x={x(row)} y={height - 8} fontSize={11} fill="#666" textAnchor="middle">
            {name}
          </Text>
        ))}
      </Svg>
    </Strip>
  );
}

/** The figure above its point or bar. */
const Figure = ({ x, y, value }: { x: number; y: number; value: number }) => (
  <Text x={x} y={y - 5} fontSize={10} fill="#444" textAnchor="middle">
    {value}
  </Text>
);

/** Figures as bars, side by side. */
export class MbBarChart extends Chart {
  protected draw(series: Series[], { x, y, slot }: Plan) {
    // The bars of one row fill 70 percent of its place. With a slot of 60 and two series each bar
    // is 21 wide, and 9 stay free on either side.
    const width = (0.7 * slot) / series.length;
    return series.map(({ colour, values }, place) =>
      values.map((value, row) => {
        const left = x(row) - 0.35 * slot + place * width;
        // A bar spans from the zero line to its value. A negative one hangs below that line, so
        // the height never turns negative, and its figure stands above the zero line.
        const [top, bottom] = [y(Math.max(value, 0)), y(Math.min(value, 0))];
        return (
          <Fragment key={`${place} ${row}`}>
            <Rect x={left} y={top} width={width} height={bottom - top} fill={colour} />
            <Figure x={left + width / 2} y={top} value={value} />
          </Fragment>
        );
      }));
  }
}

/** Figures as points on a line. */
export class MbLineChart extends Chart {
  /**
   * Example for the check below: points of one row at y 92 and 100 are 8 apart, less than 14. The
   * lower one's figure moves down by 18, to a baseline of 113, under its point.
   */
  protected draw(series: Series[], { x, y }: Plan) {
    // A point right below another one has no room for its figure above it.
    const isCrowded = (value: number, row: number) =>
      series.some(({ values }) => values[row] > value && y(value) - y(values[row]) < 14);
    return series.map(({ colour, values }, place) => (
      <Fragment key={place}>
        <Polyline points={values.map((value, row) => `${x(row)},${y(value)}`).join(' ')} fill="none" stroke={colour} strokeWidth={2} />
        {values.map((value, row) => (
          <Fragment key={row}>
            <Circle cx={x(row)} cy={y(value)} r={3} fill={colour} />
            <Figure x={x(row)} y={y(value) + (isCrowded(value, row) ? 18 : 0)} value={value} />
          </Fragment>
        ))}
      </Fragment>
    ));
  }
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  mark: { width: 10, height: 10, borderRadius: 5 },
});
