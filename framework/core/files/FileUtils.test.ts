/*
 * Checks the helpers that read names and paths, by a table of calls, and those that ask the
 * platform about a file, on one that is written first and one that is not there.
 */
import { expect, test } from 'vitest';
import { FileUtils } from '#/framework/core/files/FileUtils';
import { files } from '#/platform/files';

// Some rows pin down easily lost differences: MIME types ignore upper case, but `isImage` does
// not, so "photo.JPG" is false. A thumbnail's name ends at the first dot, which turns
// "clip.final.mp4" into "thumb_clip.jpg".
test.each([
  ['getFileName', '/a/b/c.txt', 'c.txt'],
  ['getFileName', 'assets-library://asset?id=ABC&ext=JPG', 'ABC.JPG'],
  ['getFileName', 'assets-library://asset?id=ABC', 'assets-library://asset?id=ABC'],
  ['getFileFormat', 'archive.tar.gz', 'gz'],
  ['getFileFormat', 'archive', undefined],
  ['getFileMimeType', 'Photo.JPG', 'image/jpeg'],
  ['getFileMimeType', 'photo', '*/*'],
  ['getVideoMimeType', 'clip.mov', 'video/mov'],
  ['getVideoMimeType', 'clip', 'video/mp4'],
  ['getFilePathFromUri', 'file:///a/%E5%9B%BE.png', '/a/图.png'],
  ['getThumbnailFromFilePath', '/v/clip.final.mp4', '/v/thumb_clip.jpg'],
  ['isImage', 'photo.JPG', false],
  ['isImage', 'png', true],
  ['isImage', '', false],
  ['getFileIconWidthName', 'song.mp4', 'file-audio-o'],
  ['getFileIconWidthName', 'song', 'file-o'],
  ['getIconColorForIcon', 'file-pdf-o', '#e85d70'],
  ['getIconColorForIcon', 'file-word-o', '#558ce8'],
  ['stringWithFileSize', '1536', '1.50KB'],
  ['stringWithFileSize', '1048576', '1.00MB'],
  ['stringWithFileSize', '500', '0.49KB'],
] as const)('%s of %j is %j', (operation, name, result) => {
  expect(FileUtils[operation](name)).toBe(result);
});

test('a missing file has no size, and answers callbacks as well', async () => {
  await files.writeText('/files/a.txt', 'abc');
  expect(await FileUtils.getFileSize('/files/a.txt')).toBe(3);
  expect(await FileUtils.getFileSize('/files/b.txt')).toBe(0);
  const md5 = await new Promise((resolve) => FileUtils.getFileMd5('/files/a.txt', resolve));
  expect(md5).toBe('900150983cd24fb0d6963f7d28e17f72');
  // Nothing wrote b.txt, so the failed question becomes the fallback, null here and 0 for the
  // size.
  expect(await FileUtils.getFileMd5('/files/b.txt')).toBeNull();
});
