import { expect, test } from 'vitest';
import { UsUtils } from '#/framework/core/session';
import { clearSearches, rememberSearch, searchHistory } from './searchHistory';

test('the ten words searched last are kept, each once', async () => {
  const words = async () => (await searchHistory('商品')).map(({ Fname }) => Fname).join('');
  // No word waits until the one before it is kept, and "b" comes again when the history is full.
  await Promise.all([...'abcdefghijkb'].map((word) => rememberSearch('商品', word)));
  expect(await words()).toBe('bkjihgfedc');
  await rememberSearch('商品', ' b');
  expect(await words()).toBe(' bbkjihgfed');

  await rememberSearch('店铺', 'z');
  await clearSearches('商品');
  expect([await words(), await searchHistory('店铺')]).toEqual(['', [{ Fname: 'z' }]]);
});

test('a member finds his own words again, and those of nobody else', async () => {
  const searches = async (fuserid: string | undefined, word?: string) => {
    UsUtils.userInfo = fuserid ? { fuserid } : undefined;
    // Another member takes the phone while the word is still being written down.
    if (word) void rememberSearch('商品', word);
    else return (await searchHistory('商品')).map(({ Fname }) => Fname);
  };
  await searches('u1', '痔疮膏');
  expect(await searches('u2')).toEqual([]);
  expect(await searches(undefined)).toEqual([]);
  expect(await searches('u1')).toEqual(['痔疮膏']);
});
