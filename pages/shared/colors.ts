import { gradientStyle } from '#/framework/runtime/boxStyle';

/** The shop's violet: prices, and what can be done about goods. */
export const accentColor = '#8D00C4';

/** The ground of main buttons and tags. */
export const accentGround = gradientStyle({ colors: ['#7948EA', '#AC33C1'], useAngle: true, angle: 270 })!;
