/*
 * Checks the chain of open folders and the text for sizes. Before each test four files are written
 * below the document folder, then root and `a` are entered in turn, so a test starts two levels
 * deep with `a` shown. The levels change only through `enter`, `leave` and `remove`.
 */
import { beforeEach, expect, test } from 'vitest';
import { FileLevels, renderSize } from '#/framework/debug/FileLevels';
import { files } from '#/platform/files';

const root = files.documentPath;
let levels: FileLevels;

beforeEach(async () => {
  for (const path of ['a/note.txt', 'a/b/note.txt', 'a/.hidden', 'a/empty.txt']) {
    await files.writeText(`${root}/${path}`, path === 'a/empty.txt' ? '' : 'text');
  }
  levels = new FileLevels();
  await levels.enter(root);
  await levels.enter(`${root}/a`);
});

test('a folder lists its files, with the extension of those that have one', () => {
  const listed = levels.shown!.files.map(({ name, isDir, size, ext }) => [name, isDir, size, ext]);
  expect(listed.sort()).toEqual([
    ['.hidden', false, 4, undefined],
    ['b', true, undefined, undefined],
    ['empty.txt', false, 0, undefined],
    ['note.txt', false, 4, 'txt'],
  ]);
});

test('after two quick taps and one step back, what is deleted is what is shown', async () => {
  // Both calls start while `a` is shown. Whichever is read first adds `b`; the other then finds
  // `b` shown and is dropped, so one step back suffices.
  await Promise.all([levels.enter(`${root}/a/b`), levels.enter(`${root}/a/b`)]);
  levels.leave();
  expect(levels.shown!.path).toBe(`${root}/a`);

  await levels.remove(levels.shown!, levels.shown!.files.find(({ name }) => name === 'note.txt')!);
  expect(await files.list(`${root}/a/b`)).toEqual(['note.txt']);
  expect(await files.list(`${root}/a`)).not.toContain('note.txt');
  expect(levels.shown!.files.map(({ name }) => name)).not.toContain('note.txt');
});

test('a folder that cannot be read changes nothing, and the first one stays', async () => {
  await expect(levels.enter(`${root}/gone`)).rejects.toThrow();
  expect(levels.shown!.path).toBe(`${root}/a`);
  levels.leave();
  levels.leave();
  expect(levels.shown!.path).toBe(root);
});

// Only sizes above 1000 are divided, so 1000 stays in bytes. MB is the last unit: 5e9 is divided
// twice and stops at 5000.
test.each([
  [999, '999.00B'],
  [1000, '1000.00B'],
  [1500, '1.50KB'],
  [5e9, '5000.00MB'],
])('%d bytes are %s', (size, text) => expect(renderSize(size)).toBe(text));
