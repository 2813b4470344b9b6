import { expect, test } from 'vitest';
import { clearSearches, rememberSearch, searchHistory } from './searchHistory';

test('the ten words searched last are kept, each once', async () => {
  const words = async () => (await searchHistory('商品')).map(({ Fname }) => Fname).join('');
  // Typed ahead of the answers, and repeated in a full history.
  await Promise.all([...'abcdefghijkb'].map((word) => rememberSearch('商品', word)));
  expect(await words()).toBe('bkjihgfedc');
  await rememberSearch('商品', ' b');
  expect(await words()).toBe(' bbkjihgfed');

  await rememberSearch('店铺', 'z');
  await clearSearches('商品');
  expect([await words(), await searchHistory('店铺')]).toEqual(['', [{ Fname: 'z' }]]);
});
