/*
 * Checks how `t` fills placeholders and falls back between locales, on the one `i18n` object that
 * the tests share. Only the locale is reset before each test; merged texts stay.
 */
import { beforeEach, expect, test } from 'vitest';
import { i18n, t } from '#/framework/core/i18n';
import { en } from '#/framework/core/texts/en';
import { zh } from '#/framework/core/texts/zh';

beforeEach(() => {
  i18n.locale = 'zh-CN';
});

test('placeholders take their values by name, in whatever order a language puts them', () => {
  const values = { dsName: '订单', field: 'Fprice', other: 1 };
  expect(t('MbFormField_hintNoField', values)).toBe('数据集【订单】不存在字段Fprice');
  expect(t('Page_hudDelayClose', { delay: 3 })).toBe('(3秒后关闭)');
  i18n.locale = 'en';
  expect(t('MbFormField_hintNoField', values)).toBe('The field Fprice does not exist in the data set [订单]');
});

test('both languages fill the same placeholders', () => {
  // Sorted, since languages may order placeholders differently; repeated ones count.
  const placeholders = (text: string) => [...text.matchAll(/%\{\w+\}/g)].flat().sort();
  for (const key of Object.keys(zh) as (keyof typeof zh)[]) {
    expect(placeholders(en[key]), key).toEqual(placeholders(zh[key]));
  }
});

test('a text that the current locale lacks comes from the default locale', () => {
  // `zh` and the default `zh-CN` name the same table, so this text is also the fallback for `en`.
  i18n.merge('zh', { 'page.title': '我的地址' });
  expect(t('page.title')).toBe('我的地址');
  i18n.locale = 'en';
  expect(t('page.title')).toBe('我的地址');
  i18n.merge('en', { 'page.title': 'My addresses' });
  expect(t('page.title')).toBe('My addresses');
  expect(t('common_cancel')).toBe('Cancel');
});
