import { expect, it } from 'vitest';
import { limitText, valueText } from './couponTexts';

it.each([
  [0.8, '8折'], [0.85, '85折'], [0.55, '55折'], [0.29, '29折'], [1, '10折'], [0.1, '1折'], [0.05, '0.5折'], [null, '折'],
])('a rate of %s reads %s', (Fdiscount, text) => expect(valueText({ Ftype: '折扣券', Fdiscount })).toBe(text));

it('tells worth and limit in plain numbers', () => {
  expect(valueText({ Ftype: '代金券', Famount: 9.9 })).toBe('￥9.9');
  expect(valueText({ Ftype: '代金券' })).toBe('￥0');
  expect(valueText({ Ftype: '兑换券', Famount: 9 })).toBeUndefined();
  expect(limitText({ Flimit: true, Fuselimit: 99.5 })).toBe('满 99.5元使用');
  for (const Flimit of [false, 0, '', 'false', undefined]) expect(limitText({ Flimit, Fuselimit: 99 })).toBe('无限制使用');
});
