/*
 * Checks that stored values come back through JSON unchanged, that callbacks and promise tell the
 * same outcome, and that sizes and clearing are right. The tests share the storage and `told`,
 * which records the callbacks in order, so both are emptied before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { StorageFunc } from '#/framework/function/StorageFunc';
import { storage } from '#/platform/storage';

const told: unknown[] = [];
const callbacks = {
  success: (result: unknown) => told.push('success', result),
  fail: (result: unknown) => told.push('fail', result),
  complete: () => told.push('complete'),
};

beforeEach(async () => {
  await storage.clear();
  // Emptied in place, because the callbacks push into this very array.
  told.length = 0;
});

// Each value sits in an array of its own, since `it.each` spreads a row into arguments. Falsy
// values count as found: 0 is kept as the text "0", which isn't empty.
it.each([[['维生素', '钙片']], [false], [''], [0], [{ a: null }]])('gives back %j', async (data) => {
  await StorageFunc.setStorage({ key: 'history', data });
  const found = await StorageFunc.getStorage({ key: 'history', ...callbacks });
  expect(found).toEqual({ data, errMsg: 'getStorage:ok' });
  expect(told).toEqual(['success', found, 'complete']);
});

it('tells the callbacks of a failure, and whoever ignores the promise is left alone', async () => {
  const missing = { errMsg: 'getStorage:fail data not found' };
  // Nobody handles this promise; an unhandled rejection would make Vitest fail the run.
  void StorageFunc.getStorage({ key: 'history', ...callbacks });
  await vi.waitFor(() => expect(told).toEqual(['fail', missing, 'complete']));
  await expect(StorageFunc.getStorage({ key: 'history' })).rejects.toEqual(missing);

  // Written past `StorageFunc` as plain text, so `JSON.parse` throws and its error reaches the
  // caller.
  await storage.set('pelv_locale', 'zh-CN');
  await expect(StorageFunc.getStorage({ key: 'pelv_locale' })).rejects.toThrow(SyntaxError);
});

it('measures what is kept, and clears it', async () => {
  // 1536 characters / 1024 = 1.5.
  await storage.set('long', 'x'.repeat(1536));
  expect(await StorageFunc.getStorageInfo()).toMatchObject({ keys: ['long'], currentSize: 1.5 });
  await storage.set('short', 'x');
  await StorageFunc.clearStorage({ except: ['short'] });
  expect(await StorageFunc.getStorageInfo()).toMatchObject({ keys: ['short'] });
  await StorageFunc.clearStorage();
  expect(await StorageFunc.getStorageInfo()).toMatchObject({ keys: [], currentSize: 0 });
});
