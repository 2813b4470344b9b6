import type { ViewStyle } from 'react-native';

type Length = number | string | null | undefined;

interface BoxStyleProps {
  height?: Length;
  width?: Length;
  backgroundColor?: string;
}

export interface RowStyleProps extends BoxStyleProps {
  centered?: boolean;
  justifyContent?: string;
  flexWrap?: ViewStyle['flexWrap'];
}

export interface ColumnStyleProps extends BoxStyleProps {
  /** Centres the content across. */
  center_x?: boolean;
  /** Centres the content down the column. */
  center_y?: boolean;
}

export interface GradientProps {
  colors?: readonly string[];
  /** Where each colour stands, from 0 to 1. */
  locations?: readonly number[];
  useAngle?: boolean;
  /** Degrees: 0 runs upwards, 90 to the right. Without an angle the colours run down. */
  angle?: number;
}

/** Whether a length is a number or a percentage. Others that pages write, such as 'auto', count as none. */
export const isValidHeightWidth = (value: Length) =>
  typeof value === 'number' || /^(\d+\.?\d*|\.\d+)%$/.test(value ?? '');

const length = (value: Length) => (isValidHeightWidth(value) ? (value as ViewStyle['height']) : undefined);

const flexContent = new Map<string | undefined, ViewStyle['justifyContent']>([
  ['center', 'center'],
  ['right', 'flex-end'],
  ['flex-end', 'flex-end'],
  ['space-around', 'space-around'],
  ['space-between', 'space-between'],
]);

export const formatFlexContent = (value?: string) => flexContent.get(value) ?? 'flex-start';

export const rowStyle = (props: RowStyleProps): ViewStyle => ({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: props.centered ? 'center' : formatFlexContent(props.justifyContent),
  flexWrap: props.flexWrap,
  backgroundColor: props.backgroundColor,
  minHeight: length(props.height),
  minWidth: length(props.width),
});

export const columnStyle = (props: ColumnStyleProps): ViewStyle => ({
  flexDirection: 'column',
  alignItems: props.center_x ? 'center' : undefined,
  justifyContent: props.center_y ? 'center' : undefined,
  backgroundColor: props.backgroundColor,
  minHeight: length(props.height),
  width: length(props.width),
});

/** Colours running into each other behind a view's content. */
export function gradientStyle({ colors, locations, useAngle, angle = 0 }: GradientProps): ViewStyle | undefined {
  if (!colors?.length) return undefined;
  // One colour alone makes no gradient.
  const stops = (colors.length === 1 ? [colors[0], colors[0]] : colors).map((color, index) =>
    locations?.[index] === undefined ? color : `${color} ${locations[index] * 100}%`,
  );
  return { backgroundImage: `linear-gradient(${useAngle ? angle : 180}deg, ${stops.join(', ')})` };
}
