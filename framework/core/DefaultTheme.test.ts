/*
 * Looks up sizes and colours in the shared theme, and changes it as a whole. Since there is one
 * `DefaultTheme` for all tests, the font step and the theme are set back before each.
 */
import { beforeEach, expect, test } from 'vitest';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { standardTheme } from '#/framework/core/DefaultThemeConfig';
import { globals } from '#/framework/core/globals';

beforeEach(() => {
  globals.preload_fontSize = 1;
  // `initTheme` leaves this step alone, and while it is set it goes before the preloaded one.
  DefaultTheme.curSettingFontSize = undefined;
  DefaultTheme.changeToTheme(standardTheme);
});

test('named sizes follow the font step, numbers do not', () => {
  const names = ['font-size-normal', 'font-size-unknown', '14', 14.7, 0, undefined];
  const sizes = () => names.map((name) => DefaultTheme.getSize(name));
  expect(sizes()).toEqual([14, 16, 14, 14, 16, 16]);
  globals.preload_fontSize = '3';
  expect(sizes()).toEqual([18, 20, 14, 14, 16, 16]);
  // Zero is a step too: 14 + 2 * (0 - 1) = 12, not the 18 of the preloaded step.
  DefaultTheme.curSettingFontSize = 0;
  expect(sizes()).toEqual([12, 14, 14, 14, 16, 16]);
});

test.each([
  ['s_blue', '#1777ff'],
  ['s_themeColor', '#1777ff'],
  ['#444', '#444'],
  ['s_none', undefined],
])('the colour %s is %s', (name, colour) => {
  expect(DefaultTheme.getColor(name)).toBe(colour);
});

test.each([
  ['default', '#1777ff'],
  ['color-text-primary', '#303133'],
  ['success', '#67C23A'],
  ['red', 'red'],
])('the meaning %s has the colour %s', (name, colour) => {
  expect(DefaultTheme.getSysColor(name)).toBe(colour);
});

test('a theme fills in the looks of its controls and stays as it was', () => {
  const before = JSON.stringify(standardTheme);
  const component = { MbTabs: { selectedColor: 's_themeColor', fontSize: 'font-size-normal' } };
  globals.preload_fontSize = 2;
  DefaultTheme.changeToTheme({ ...standardTheme, themeColor: 's_custom', sysColor: { s_custom: 'violet' }, component });

  // `s_themeColor` stands for what `s_custom` led to, violet; the size is 14 + 2 * (2 - 1).
  expect(DefaultTheme.MbTabs).toEqual({ selectedColor: 'violet', fontSize: 16 });
  // The new theme does not name MbButton, so the look from `beforeEach` stays.
  expect(DefaultTheme.MbButton.fontSize).toEqual({ small: 14, normal: 16, large: 20 });
  expect(DefaultTheme.borderType.default).toEqual({});
  expect(DefaultTheme.placeholderTextColor).toBe('#C0C4CC');
  expect(JSON.stringify(standardTheme)).toBe(before);
});
