import Svg, { Line } from 'react-native-svg';

interface MbDashLineProps {
  direction?: 'row' | 'column';
  /** The length of the whole line. */
  lineWidth?: number | `${number}%`;
  lineThickness?: number;
  /** The length of one dash, and of the gap after it. */
  pointLength?: number;
  interval?: number;
  /** Whether the line has dots in place of dashes. */
  isDotted?: boolean;
  color?: string;
}

/** A line of dashes. */
export function MbDashLine(props: MbDashLineProps) {
  const { direction = 'row', lineWidth = 30, lineThickness = 1, pointLength = 2, interval = 2, isDotted, color = '#aaa' } = props;
  const middle = lineThickness / 2;
  const [along, across] = direction === 'row' ? (['x', 'y'] as const) : (['y', 'x'] as const);
  const [width, height] = direction === 'row' ? [lineWidth, lineThickness] : [lineThickness, lineWidth];
  const ends = { [`${along}1`]: isDotted ? middle : 0, [`${along}2`]: '100%', [`${across}1`]: middle, [`${across}2`]: middle };
  return (
    <Svg width={width} height={height}>
      <Line
        {...ends}
        stroke={color}
        strokeWidth={lineThickness}
        // A dot is a dash without length, with round ends.
        strokeDasharray={isDotted ? [0, pointLength + interval] : [pointLength, interval]}
        strokeLinecap={isDotted ? 'round' : 'butt'}
      />
    </Svg>
  );
}
