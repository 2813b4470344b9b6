/*
 * Checks the helpers of `boxStyle` by the plain style objects and booleans they return, so nothing
 * is rendered.
 */
import { expect, test } from 'vitest';
import { columnStyle, gradientStyle, isValidHeightWidth, rowStyle } from '#/framework/runtime/layout/boxStyle';

// A percentage needs a digit on at least one side of its point: '.5%' passes, '.%' does not.
test.each([
  [44, true],
  [0, true],
  ['50%', true],
  ['12.5%', true],
  ['.5%', true],
  ['%', false],
  ['.%', false],
  ['1.2.3%', false],
  ['44px', false],
  ['auto', false],
  ['', false],
  [undefined, false],
  [null, false],
])('%j as a length: %s', (value, valid) => {
  expect(isValidHeightWidth(value)).toBe(valid);
});

// `centered` wins over `justifyContent`, and a value that the map lacks, such as 'space-evenly',
// falls back to 'flex-start'.
test.each([
  [{ centered: true, justifyContent: 'right' }, 'center'],
  [{ justifyContent: 'right' }, 'flex-end'],
  [{ justifyContent: 'space-between' }, 'space-between'],
  [{ justifyContent: 'space-evenly' }, 'flex-start'],
  [{}, 'flex-start'],
])('a row with %j stands at %s', (props, justifyContent) => {
  expect(rowStyle(props)).toMatchObject({ justifyContent });
});

test('a row grows from its size, a column keeps its width', () => {
  expect(rowStyle({ height: 44, width: '50%' })).toMatchObject({ minHeight: 44, minWidth: '50%' });
  expect(columnStyle({ height: 44, width: '50%' })).toMatchObject({ minHeight: 44, width: '50%' });
});

test('a gradient runs at its angle through its stops', () => {
  const colors = ['#7948ea', '#ac33c1'];
  // Locations are shares of 1, so 0.5 is written as 50%.
  expect(gradientStyle({ colors, locations: [0, 0.5], useAngle: true, angle: 270 })).toEqual({
    backgroundImage: 'linear-gradient(270deg, #7948ea 0%, #ac33c1 50%)',
  });
  // Without `useAngle` the angle is 180, and without locations the colours carry no percentages.
  expect(gradientStyle({ colors })).toEqual({ backgroundImage: 'linear-gradient(180deg, #7948ea, #ac33c1)' });
});
