import { gradientStyle } from '#/framework/runtime/layout/boxStyle';

/** The shop's violet: prices, links, and what can be done about goods. */
export const accentColor = '#8D00C4';

/** The same for what is nearly sold out. */
export const scarceColor = '#A545CE';

/** What destroys, and what has failed. */
export const dangerColor = '#D9161E';

const ground = (angle: number) => gradientStyle({ colors: ['#7948EA', '#AC33C1'], useAngle: true, angle })!;

/** The ground of main buttons and tags … */
export const accentGround = ground(270);

/** … and of the heads of screens. */
export const headGround = ground(135);
