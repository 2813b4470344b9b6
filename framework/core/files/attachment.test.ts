/*
 * Pins down the text form in which a field holds its attachments: entries parted by "|", their
 * parts by ";". The tests read several variants of it, write it back, and derive preview,
 * thumbnail and download addresses from it.
 */
import { beforeAll, expect, test } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import {
  downloadUrl,
  isVideoUrl,
  mediaUrls,
  parseAttachments,
  pictureUrl,
  previewUrl,
  UploadStatus,
  videoUrl,
  writeAttachments,
} from '#/framework/core/files/attachment';

// The tables below are built before this runs, so their expected addresses come from a helper with
// the same values written out.
beforeAll(() => {
  Object.assign(uriconfig, { review: 'https://s/preview', download: 'https://s/download', projectName: 'pelv/1' });
});

const preview = (path: string) => `https://s/preview?relativePath=${path}&pn=pelv/1`;

// An empty type is filled in from an ending. In the last row the name's "xyz" decides, although
// the path ends in "jpg".
test.each([
  ['as fields write it', '图.JPG;120;2024-01/a.jpg;image/jpeg;', 'image/jpeg'],
  ['as uploads answer it', '图.JPG;120;2024-01/a.jpg;image/jpeg', 'image/jpeg'],
  ['as pages write it', '图.JPG;120;2024-01/a.jpg;;jpg', 'image/jpeg'],
  ['of an unknown kind', '图.xyz;120;2024-01/a.jpg;', '*/*'],
])('reads an entry %s', (_form, value, type) => {
  const [name] = value.split(';');
  expect(parseAttachments(value)).toEqual([
    {
      fileName: name,
      fileSize: '120',
      path: '2024-01/a.jpg',
      type,
      url: preview('2024-01/a.jpg'),
      id: expect.stringMatching(/^[0-9a-f]{32}$/),
      fileStatus: UploadStatus.success,
    },
  ]);
});

test('reads bare paths and web addresses, and drops what it cannot read', () => {
  // Three parts are too few for an entry here, and the "|" at the end adds none.
  const files = parseAttachments('a/b.png|name;1;two.png|https://x/c.png|');
  expect(files.map(({ path, url, fileName, type }) => [path, url, fileName, type])).toEqual([
    ['a/b.png', preview('a/b.png'), undefined, 'image/png'],
    ['https://x/c.png', 'https://x/c.png', undefined, 'image/png'],
  ]);
  for (const nothing of ['', null, undefined, 0]) expect(parseAttachments(nothing)).toEqual([]);
});

test('what it writes it reads again, whatever the name', () => {
  // Both separators become "_" in names, or they would split the entry. Files still uploading or
  // failed are left out, while one without a status is written. With `hasEndings` the type stays
  // blank and the ending comes fifth.
  const files = [
    { fileName: 'a;b|c.jpg', fileSize: '12', path: '1/a.jpg', type: 'image/jpeg' },
    { fileName: 'later.jpg', path: '', fileStatus: UploadStatus.onUploading },
    { fileName: 'lost.jpg', path: '', fileStatus: UploadStatus.failed },
    { fileName: 'd.jpg', fileSize: '13', path: '1/d.jpg', type: '' },
  ];
  const value = writeAttachments(files);
  expect(value).toBe('a_b_c.jpg;12;1/a.jpg;image/jpeg;|d.jpg;13;1/d.jpg;;');
  expect(parseAttachments(value).map(({ path }) => path)).toEqual(['1/a.jpg', '1/d.jpg']);
  expect(writeAttachments(files, { hasEndings: true })).toBe('a_b_c.jpg;12;1/a.jpg;;jpg|d.jpg;13;1/d.jpg;;jpg');
  expect(writeAttachments([])).toBe('');
});

// Left as they are, "#" would cut the address short, "&" would begin another parameter and "+"
// would be read as a space.
test('a path stays one parameter of the address, whatever its characters', () => {
  const path = '图 & 100%+#1/é.jpg';
  for (const [address, name] of [
    [previewUrl(path), 'relativePath'],
    [downloadUrl(path), 'path'],
  ] as const) {
    const { searchParams, hash } = new URL(address);
    expect([searchParams.get(name), searchParams.get('pn'), hash]).toEqual([path, 'pelv/1', '']);
  }
});

test.each([
  ['a document first', 'a.pdf;1;p/a.pdf;application/pdf;|b.png;1;p/b.png;;', preview('p/b.png')],
  ['what Android galleries hold', 'b.webp;1;p/b.webp;;webp', preview('p/b.webp')],
  ['a kind that only the value tells', 'photo;1;p/photo;image/jpeg', preview('p/photo')],
  ['a photo whose name is a word of the language', 'constructor;1;x;', undefined],
  ['three parts', 'b.png;1;p/b.png', undefined],
  ['a bare path', 'p/b.png', preview('p/b.png')],
  ['a web address', 'http://x/b.png', 'http://x/b.png'],
  ['nothing', null, undefined],
])('picture of %s', (_case, value, url) => {
  expect(pictureUrl(value)).toBe(url);
});

// The size goes before the ending of the last part of the path: the dots in "2.0" and "v1.2"
// belong to folders. Web addresses stay as they are.
test.each([
  ['a.jpg;1;2.0/a.jpg;;', preview('2.0/a_200.jpg')],
  ['v1.2/photo', preview('v1.2/photo_200')],
  ['http://x/b.png', 'http://x/b.png'],
])('thumbnail of %s', (value, url) => expect(pictureUrl(value, 200)).toBe(url));

test('videos come from the download address', () => {
  expect(videoUrl('a.png;1;p/a.png;;|b.MP4;1;p/b.mp4;;')).toBe('https://s/download?path=p/b.mp4&pn=pelv/1');
  expect(videoUrl('a.png;1;p/a.png;;')).toBeUndefined();
});

// "removal" contains the letters "mov", so a search for them anywhere in the address would take
// the photo for a video. Three parts are enough here, but "x;2" has no path and is dropped.
test('a carousel takes every entry, and tells videos by their extension', () => {
  const urls = mediaUrls('A.MP4;1;p/A.MP4|removal.jpg;1;p/removal.jpg;;|x;2');
  expect(urls.map((url) => [url, isVideoUrl(url)])).toEqual([
    [preview('p/A.MP4'), true],
    [preview('p/removal.jpg'), false],
  ]);
});
