/*
 * Uploads pictures, texts and drawings to a real server and asks for them in a certain width. The
 * tests cover the three outcomes: a WebP made once and then kept, the file itself, or a 404 for
 * drawings. The last test lowers `limits.picture`, which the server in this process reads at each
 * request, and restores it afterwards.
 */
import { randomBytes } from 'node:crypto';
import { gzipSync } from 'node:zlib';
import sharp from 'sharp';
import { expect, test } from 'vitest';
import { limits } from './limits';
import { startTestServer } from './startTestServer';
import type { TestClient } from './testClient';

const member = await (await startTestServer()).register('15500000003');

/**
 * Answers a function that asks for the uploaded file in a given width, so that a test can ask
 * repeatedly without knowing the stored name.
 */
async function upload(sender: TestClient, name: string, content: Buffer | string) {
  const body = new FormData();
  body.append('file', new File([new Uint8Array(Buffer.from(content))], name));
  const { dataPack: [{ nname }] } = await (await sender.fetch('/file/upload', { method: 'POST', body })).json();
  return (width: string) => sender.fetch(`/file/static/preview?relativePath=${nname}&width=${width}`);
}

test('a picture comes in the width that is asked for, upright', async () => {
  const taken = sharp({ create: { width: 1600, height: 800, channels: 3, background: '#8d00c4' } });
  // As a phone stores what was taken on its side: to be turned by a quarter.
  const inWidth = await upload(member, 'a.jpg', await taken.withMetadata({ orientation: 6 }).jpeg().toBuffer());
  // The first round makes the file, the second finds it on the disk. Upright, 1600 by 800 becomes
  // 800 by 1600, and so 400 by 800; without the turn it would be 400 by 200.
  for (const _time of ['made', 'kept']) {
    const { format, width, height } = await sharp(await (await inWidth('400')).arrayBuffer()).metadata();
    expect({ format, width, height }).toEqual({ format: 'webp', width: 400, height: 800 });
  }
  // Anybody could fill the disk with other widths.
  expect((await inWidth('401')).headers.get('content-type')).toBe('image/jpeg');
});

test('what is no picture comes as it is, but no drawing does, whatever it is called and however it is written', async () => {
  // 60 is the length of the first part, and the first sign of a tag, too.
  const film = Buffer.from('\0\0\0<ftypisom');
  for (const [name, content] of [['a.jpg', '龙井'], ['a.txt', '\n 龙井'], ['a.mp4', film]] as const) {
    const reply = await (await upload(member, name, content))('400');
    expect(Buffer.from(await reply.arrayBuffer())).toEqual(Buffer.from(content));
  }
  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" width="900" height="900"><circle r="9"/></svg>';
  // The same drawing behind a byte order mark, a line break, zero bytes or a long run of spaces,
  // then in UTF-16 of both byte orders, and packed. `Buffer` writes only the little-endian kind,
  // so `swap16` makes the other.
  const written = [
    drawing, `\ufeff${drawing}`, `\n${drawing}`, `${'\0'.repeat(9)}${drawing}`, `\x01${' '.repeat(5000)}${drawing}`,
    Buffer.from(drawing, 'utf16le'), Buffer.from(`<?晴祰 ?>${drawing}`, 'utf16le').swap16(), gzipSync(drawing),
  ];
  // The two names take different ways: `.png` is handed to sharp, which may not load drawings,
  // while `.svg` is never tried as a picture.
  for (const name of ['a.png', 'a.svg']) {
    for (const content of written) {
      const asPicture = await (await upload(member, name, content))('400');
      expect(asPicture.status).toBe(404);
      // It can still be read.
      const whole = await fetch(asPicture.url.replace('static/preview?relativePath', 'download?path'));
      expect(Buffer.from(await whole.arrayBuffer())).toEqual(Buffer.from(content));
    }
  }
});

test('a picture comes as it is where others or itself would take too long, and is not kept', async () => {
  // Random pixels, 57.6 million bytes of them, can hardly be compressed, which makes this picture
  // slow to convert.
  const noise = sharp(randomBytes(1200 * 16_000 * 3), { raw: { width: 1200, height: 16_000, channels: 3 } });
  const busy = await upload(member, 'a.jpg', await noise.jpeg().toBuffer());
  const quick = await upload(member, 'b.jpg', await sharp({ create: { width: 900, height: 900, channels: 3, background: 'red' } }).jpeg().toBuffer());
  const { picture } = limits;
  // `busy` has a second and needs longer itself. `quick` has no time at all, so its turn comes too
  // late before sharp even starts.
  for (const [milliseconds, inWidth] of [[1000, busy], [0, quick]] as const) {
    limits.picture = milliseconds;
    const { headers, body } = await inWidth('1200');
    // The headers are enough, so the rest of the picture is not fetched.
    await body!.cancel();
    expect([headers.get('content-type'), headers.get('cache-control')]).toEqual(['image/jpeg', 'no-store']);
  }
  limits.picture = picture;
  // With the old limit the same picture is converted after all: the late attempt has left nothing
  // that stands in its way.
  expect((await quick('1200')).headers.get('content-type')).toBe('image/webp');
});
