import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { Picture } from '#/framework/components/picture/Picture';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import type { Row } from '#/framework/data/entity';
import type { LoadInfo } from '#/framework/runtime/page/DataStateManager';

/** The look of an event's mark. A row may have fields of these names, which then count. */
interface EventLook {
  circleSize?: number;
  circleColor?: string | ((row: Row, index: number) => string);
  lineWidth?: number;
  lineColor?: string;
  /** A picture or a dot in the circle. */
  icon?: string;
  dotColor?: string;
}

interface MbTimelineProps extends EventLook {
  /** The events, where no data set has them. */
  data?: Row[];
  /** The field with an event's time. Without it there is no column of times. */
  timeField?: string;
  titleField?: string;
  descriptionField?: string;
  /** On which side of the line the events stand: all on one, or in turn. A row's `position` "right" or "left" counts more. */
  columnFormat?: 'single-column-left' | 'single-column-right' | 'two-column';
  /** Whether there is a line under each event. */
  separator?: boolean;
  /** Whether the line goes on below the last event. */
  renderFullLine?: boolean;
  renderTime?: (row: Row, index: number) => ReactNode;
  renderDetail?: (row: Row, index: number) => ReactNode;
  renderCircle?: (row: Row, index: number) => ReactNode;
  onEventPress?: (row: Row) => void;
  style?: StyleProp<ViewStyle>;
}

/** Events one after the other, joined by a line. */
export class MbTimeline extends RowsControl<MbTimelineProps, { rows: Row[] }> {
  state = { rows: [] as Row[] };

  /** Takes the rows of each load. Other changes don't matter: nobody edits events. */
  addData(records: ListRecord[], { type }: LoadInfo) {
    if (type === 'load') this.setState({ rows: records.map(({ data }) => data) });
  }

  private renderEvent = (row: Row, index: number, rows: Row[]) => {
    const { timeField, columnFormat = 'single-column-left', renderFullLine, renderTime, separator } = this.props;
    const isBeside = columnFormat === 'two-column';
    const side = row.position ?? (isBeside && index % 2 ? 'left' : 'right');
    const isReversed = isBeside ? side === 'left' : columnFormat === 'single-column-right';
    const time = renderTime?.(row, index) ?? (timeField && <Time isNear={isReversed}>{row[timeField]}</Time>);
    const detail = <View style={[styles.detail, separator && styles.separator]}>{this.renderDetail(row, index)}</View>;
    return (
      <View key={index} style={[styles.event, isReversed && styles.reversed]}>
        {(!!time || isBeside) && <View style={isBeside && styles.half}>{time}</View>}
        {this.renderTrack(row, index, renderFullLine || index < rows.length - 1)}
        {this.handles('onEventPress') ? (
          <PressArea onPress={() => this.fire('onEventPress', row)} style={styles.half}>
            {detail}
          </PressArea>
        ) : (
          <View style={styles.half}>{detail}</View>
        )}
      </View>
    );
  };

  private renderTrack(row: Row, index: number, goesOn: boolean) {
    const theme = DefaultTheme.themeColor;
    const { circleSize = 12, circleColor = theme, lineWidth = 1, lineColor = theme, icon, dotColor }: EventLook = {
      ...this.props,
      ...row,
    };
    const backgroundColor = typeof circleColor === 'function' ? circleColor(row, index) : circleColor;
    const round = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });
    return (
      <View style={styles.track}>
        {this.props.renderCircle?.(row, index) ?? (
          <View style={[styles.circle, round(circleSize), { backgroundColor }]}>
            {icon ? (
              <Picture source={icon} ground="transparent" />
            ) : (
              dotColor && <View style={[round(circleSize / 2), { backgroundColor: dotColor }]} />
            )}
          </View>
        )}
        {goesOn && <View style={[styles.line, { width: lineWidth, backgroundColor: lineColor }]} />}
      </View>
    );
  }

  private renderDetail(row: Row, index: number) {
    const { titleField = 'title', descriptionField = 'description', renderDetail } = this.props;
    if (renderDetail) return renderDetail(row, index);
    return (
      <>
        <Text style={[styles.title, { fontSize: DefaultTheme.getSize('font-size-normal') }]}>{row[titleField]}</Text>
        {!!row[descriptionField] && (
          <Text style={[styles.description, { fontSize: DefaultTheme.getSize('font-size-small') }]}>
            {row[descriptionField]}
          </Text>
        )}
      </>
    );
  }

  render() {
    const { dataset, data = [], style } = this.props;
    return <View style={style}>{(dataset ? this.state.rows : data).map(this.renderEvent)}</View>;
  }
}

const Time = ({ isNear, children }: { isNear: boolean; children: ReactNode }) => (
  <Text
    style={[styles.time, { fontSize: DefaultTheme.getSize('font-size-small'), textAlign: isNear ? 'left' : 'right' }]}
  >
    {children}
  </Text>
);

const styles = StyleSheet.create({
  event: { flexDirection: 'row', gap: 12 },
  reversed: { flexDirection: 'row-reverse' },
  half: { flex: 1 },
  time: { minWidth: 45, color: '#666', fontVariant: ['tabular-nums'] },
  track: { minWidth: 12, alignItems: 'center', paddingTop: 4 },
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  line: { flex: 1, marginTop: 4 },
  detail: { flex: 1, gap: 6, marginBottom: 12, paddingBottom: 8 },
  separator: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '#e6e6e6' },
  title: { color: '#222', fontWeight: '600' },
  description: { color: '#666' },
});
