import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { MbDashLine } from '#/framework/components/box/MbDashLine';
import { Colors } from '#/framework/runtime/navigation/cm';

interface MbDividerProps {
  /** 'row' runs across, 'column' down. */
  direction?: 'row' | 'column';
  type?: 'solid' | 'dashed' | 'dotted';
  color?: string;
  thickness?: number;
  /** The length of a dash or a dot, and of the gap after it. */
  size?: number;
  gap?: number;
  /** Where the label stands, if there is one. */
  contentPosition?: 'start' | 'center' | 'end';
  /** The line's style, also its length. Without one it fills its parent. */
  style?: StyleProp<ViewStyle>;
  /** A label in the line. */
  children?: ReactNode;
}

/** How much of the free length lies before the label. */
const shares = { start: 0.2, center: 0.5, end: 0.8 };

/** A line between things. */
export function MbDivider({ direction = 'row', contentPosition = 'center', style, children, ...look }: MbDividerProps) {
  const share = shares[contentPosition];
  return (
    <View style={[styles.divider, { flexDirection: direction }, style]}>
      <Piece {...look} direction={direction} flex={children ? share : 1} />
      {children}
      {!!children && <Piece {...look} direction={direction} flex={1 - share} />}
    </View>
  );
}

type PieceProps = Omit<MbDividerProps, 'children' | 'style' | 'contentPosition'> & { flex: number };

function Piece({ direction, type = 'solid', color = Colors.lineColor, thickness = 1, size = 2, gap = 2, flex }: PieceProps) {
  const across = direction === 'row' ? 'height' : 'width';
  if (type === 'solid') return <View style={{ flex, [across]: thickness, backgroundColor: color }} />;
  const isDotted = type === 'dotted';
  return (
    <View style={{ flex, overflow: 'hidden' }}>
      <MbDashLine
        direction={direction}
        lineWidth="100%"
        lineThickness={isDotted ? size : thickness}
        pointLength={size}
        interval={gap}
        isDotted={isDotted}
        color={color}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  divider: { alignSelf: 'stretch', alignItems: 'center', gap: 8 },
});
