import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import type { ListRecord } from '#/framework/components/list/records';
import { RowsControl } from '#/framework/components/list/RowsControl';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import type { LoadInfo } from '#/framework/runtime/DataStateManager';

interface MbTimelineProps {
  /** Shown without a data set. */
  data?: Record<string, any>[];
  titleField?: string;
  descriptionField?: string;
  circleColor?: string;
  lineColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** Events one after the other, joined by a line. */
export class MbTimeline extends RowsControl<MbTimelineProps, { rows: Record<string, any>[] }> {
  state = { rows: [] as Record<string, any>[] };

  /** Follows loads alone: nobody edits what has happened. */
  addData(records: ListRecord[], { type }: LoadInfo) {
    if (type === 'load') this.setState({ rows: records.map(({ data }) => data) });
  }

  render() {
    const { dataset, data = [], titleField = 'title', descriptionField = 'description', style } = this.props;
    const { circleColor = DefaultTheme.themeColor, lineColor = DefaultTheme.themeColor } = this.props;
    const rows = dataset ? this.state.rows : data;
    return (
      <View style={style}>
        {rows.map((row, index) => (
          <View key={index} style={styles.event}>
            <View style={styles.track}>
              <View style={[styles.circle, { backgroundColor: circleColor }]} />
              {index < rows.length - 1 && <View style={[styles.line, { backgroundColor: lineColor }]} />}
            </View>
            <View style={styles.texts}>
              <Text allowFontScaling={false} style={[styles.title, { fontSize: DefaultTheme.getSize('font-size-normal') }]}>
                {row[titleField]}
              </Text>
              {!!row[descriptionField] && (
                <Text
                  allowFontScaling={false}
                  style={[styles.description, { fontSize: DefaultTheme.getSize('font-size-small') }]}
                >
                  {row[descriptionField]}
                </Text>
              )}
            </View>
          </View>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  event: { flexDirection: 'row', gap: 12 },
  track: { width: 12, alignItems: 'center', paddingTop: 4 },
  circle: { width: 12, height: 12, borderRadius: 6 },
  line: { flex: 1, width: 1, marginTop: 4 },
  texts: { flex: 1, gap: 6, paddingBottom: 20 },
  title: { color: '#222', fontWeight: '600' },
  description: { color: '#666' },
});
