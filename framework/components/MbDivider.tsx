import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Colors } from '#/framework/runtime/cm';

interface MbDividerProps {
  /** 'row' runs across, 'column' down. */
  direction?: 'row' | 'column';
  type?: 'solid' | 'dashed' | 'dotted';
  color?: string;
  thickness?: number;
  /** Also how long it is: without a length it fills its parent. */
  style?: StyleProp<ViewStyle>;
}

/** A line between things. */
export function MbDivider({ direction = 'row', type = 'solid', color = Colors.lineColor, thickness = 1, style }: MbDividerProps) {
  const line: ViewStyle = { alignSelf: 'stretch', overflow: 'hidden', [direction === 'row' ? 'height' : 'width']: thickness };
  // Phones draw dashes around a whole box only: all but its first edge is cut off.
  const box: ViewStyle = { flex: 1, marginRight: -thickness, marginBottom: -thickness, borderWidth: thickness };
  return (
    <View style={[line, style]}>
      <View style={[box, { borderStyle: type, borderColor: color }]} />
    </View>
  );
}
