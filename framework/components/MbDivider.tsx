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
export const MbDivider = ({ direction = 'row', type = 'solid', color = Colors.lineColor, thickness = 1, style }: MbDividerProps) => (
  <View style={[{ [direction === 'row' ? 'height' : 'width']: thickness, alignSelf: 'stretch', overflow: 'hidden' }, style]}>
    {/* Phones draw dashes around a whole box only: all but its first edge is cut off. */}
    <View style={{ flex: 1, marginRight: -thickness, marginBottom: -thickness, borderWidth: thickness, borderStyle: type, borderColor: color }} />
  </View>
);
