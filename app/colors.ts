import { gradientStyle } from '#/framework/runtime/layout/boxStyle';

const slanted = (angle: number, ...colors: string[]) => gradientStyle({ colors, useAngle: true, angle })!;

/** The shop's violet: links, and what can be done about goods … */
export const accentColor = '#8D00C4';

/** … softer, around search fields … */
export const softAccent = '#A545CE';

/** … and pale, under what is chosen or stands out. */
export const paleAccent = '#F3E8FA';

/** Prices … */
export const priceColor = accentColor;

/** … softer, where goods are nearly sold out. */
export const softPriceColor = softAccent;

/** The ground of main buttons and tags … */
export const accentGround = slanted(270, '#7948EA', '#AC33C1');

/** … and of the heads of screens. */
export const headGround = slanted(135, '#7948EA', '#AC33C1');

/** Pale violet, for a banner that leads nowhere. */
export const calmGround = slanted(135, '#F6F0FE', '#E3D2F9');

/** Texts: what is read first, what explains it, and what may be passed over. */
export const inkColor = '#222';
export const textColor = '#444';
export const quietColor = '#666';

/** Arrows and marks that nobody has to read. */
export const faintColor = '#B4B4BD';

export const lineColor = '#E6E6E6';

/** The grey of pages, and of boxes on their white cards. */
export const paleGround = '#F5F5F7';

/** Grounds of places where a picture or a text is still to come. */
export const awaitedGround = '#ECE8EF';

/** What destroys, what has failed, and what is still to be paid. */
export const dangerColor = '#D9161E';

/** What is on its way. */
export const waitingColor = '#B25000';

/** The "yes" of questions, and what is done. */
export const confirmColor = '#1556BF';

/** Veils between a picture and its text: under dark texts, under white ones, and on the violet. */
export const whiteVeil = '#FFFFFFD9';
export const darkVeil = '#21222FD9';
export const glass = '#FFFFFF2E';
/** Under white signs on a picture. It can be seen on black, too … */
export const signGround = '#3C3C3CB8';
/** … and under white words: its edges are soft. */
export const wordsGround = gradientStyle({ colors: ['#0000', '#000A', '#000A', '#0000'], locations: [0, 0.2, 0.85, 1] })!;
/** On dark pictures: texts that may be passed over, the dots of the pictures to come, and the star of a favourite. */
export const quietWhite = '#FFFFFF99';
export const faintWhite = '#FFFFFF66';
export const starColor = '#F8B332';

/** The ground of pages that lie over another one as a dialog: the page below stays visible. */
export const dimColor = '#63636333';

/** What belongs to members of the club. */
export const vipColor = '#21222F';
export const goldColor = '#F2D49B';
export const goldInk = '#8A4B00';
export const goldGround = '#FDF6EC';

/** The dark ground of the club's highest level, and of a shop of one's own. */
export const nightGround = slanted(135, '#4B4F6B', vipColor);

/** The cards of the club's levels. */
export const levelGrounds = {
  1: slanted(135, '#EEF1F6', '#CBD2DF'),
  2: slanted(135, '#FCEBC8', '#E9BF72'),
  3: nightGround,
};

/** The button that puts goods into the cart. */
export const cartColors = ['#E33C64', '#FC7190'];

export const alipayColor = '#1677FF';
export const wechatColor = '#07C160';
