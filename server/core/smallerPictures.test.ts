import sharp from 'sharp';
import { expect, test } from 'vitest';
import { startTestServer } from './startTestServer';
import type { TestClient } from './testClient';

const member = await (await startTestServer()).register('15500000003');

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
  for (const _time of ['made', 'kept']) {
    const { format, width, height } = await sharp(await (await inWidth('400')).arrayBuffer()).metadata();
    expect({ format, width, height }).toEqual({ format: 'webp', width: 400, height: 800 });
  }
  // Anybody could fill the disk with other widths.
  expect((await inWidth('401')).headers.get('content-type')).toBe('image/jpeg');
});

test('what is no picture comes as it is', async () => {
  for (const name of ['a.jpg', 'a.txt']) {
    const reply = await (await upload(member, name, '龙井'))('400');
    expect(await reply.text()).toBe('龙井');
  }
});
