/*
 * Checks the enciphered temporary saves, first through TemporaryUtils directly, then through a
 * data set that a page's adapter serves. The cases share the member's id and the deployment's key,
 * which are module-wide, and each works under a sub key or model file of its own.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { UsUtils } from '#/framework/core/session';
import type { Collection } from '#/framework/data/Collection';
import { DataSetContainer } from '#/framework/data/DataSetContainer';
import { temporaryAdapter, TemporaryUtils } from '#/framework/runtime/page/TemporaryUtils';
import { credentials } from '#/platform/credentials';
import { files } from '#/platform/files';

// Cases change both values, so without this a later one would read another folder or use another
// key.
beforeEach(() => {
  UsUtils.userInfo = { fuserid: 'U1' };
  uriconfig.temporaryKey = undefined;
});

describe('temporary saves', () => {
  it('are read back by their member alone, and lie enciphered', async () => {
    await TemporaryUtils.save('key', 'sub', { name: '健康' });
    expect(JSON.parse((await TemporaryUtils.get('key', 'sub'))!)).toEqual({ name: '健康' });
    // Twelve random bytes in base64 give 12 / 3 * 4 = 16 characters, without padding.
    expect(await credentials.get('temporary_key')).toHaveLength(16);
    const folder = `${files.downloadPath}/temporary/U1`;
    const [file] = await files.list(folder);
    expect(file).toMatch(/^[0-9a-f]{32}$/);
    expect(await files.readText(`${folder}/${file}`)).not.toContain('name');
    UsUtils.userInfo = { fuserid: 'U2' };
    // The member's id is part of the path, so U2 finds no file and nothing is deciphered.
    expect(await TemporaryUtils.get('key', 'sub')).toBeUndefined();
  });

  it('take the key of the deployment when it gives one', async () => {
    uriconfig.temporaryKey = '0123456789abcdef';
    await TemporaryUtils.save('key', 'set', { a: 1 });
    expect(await TemporaryUtils.get('key', 'set')).toBe('{"a":1}');
    uriconfig.temporaryKey = 'fedcba9876543210';
    // The path does not depend on the cipher key: the same file is found, and deciphering it
    // fails.
    await expect(TemporaryUtils.get('key', 'set')).rejects.toBeTruthy();
  });

  it('do not come back after a removal', async () => {
    // Deliberately not awaited: writes and removals share one queue, so the removal still runs
    // after this save.
    TemporaryUtils.save('key', 'gone', { a: 1 });
    await TemporaryUtils.remove('key', 'gone');
    expect(await TemporaryUtils.get('key', 'gone')).toBeUndefined();
  });
});

it('carries unsaved rows of a page over to its next visit', async () => {
  // Only intervals are faked, so other timers keep running in real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const saved = { success: true, status: 200, outParameter: {} };
  const visit = () => {
    const container = new DataSetContainer({ request: async () => saved, temporary: temporaryAdapter('Form', 'U') });
    const config = { id: 'D', modelFile: 'M', fields: ['F'], autoTemporary: true };
    const dataSet = container.createDataSet(config) as Collection;
    const offered = new Promise<any>((resolve) => dataSet.on('checktemporarydata', (_dataSet, pack) => resolve(pack)));
    return { dataSet, offered };
  };

  const first = visit().dataSet;
  vi.advanceTimersByTime(30_000);
  first.add({ F: 'unsaved' });
  vi.advanceTimersByTime(30_000);
  first.dispose();
  // Nothing here hands over the promise of the write, so the read is repeated until the save is
  // there.
  await vi.waitFor(async () => expect(await first.getTemporary()).toBeTruthy());

  const { dataSet, offered } = visit();
  dataSet.restoreData(await offered);
  expect(dataSet.data).toEqual([{ F: 'unsaved' }]);
  // Restored rows still count as unsaved; the successful save below then clears the temporary
  // copy.
  expect(dataSet.getDirty()).toBe(true);
  await dataSet.save();
  expect(await dataSet.getTemporary()).toBeUndefined();
  dataSet.dispose();
  vi.useRealTimers();
});
