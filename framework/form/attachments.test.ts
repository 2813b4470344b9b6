/*
 * Checks how uploads and saves of a record work together, against a local data server that the
 * tests share. Each test opens its own collection with one order, adds pictures to the order's
 * `Fstate` field, and then looks at the text written there and at the saves the server received.
 * Refusals queued in `refusals` make single uploads fail.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import type { Collection } from '#/framework/data/Collection';
import { Order, startDataServer } from '#/framework/data/server.fixture';
import { filesOf, saveWithFiles } from '#/framework/form/attachments';
import { DataStateManager } from '#/framework/runtime/page/DataStateManager';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { files } from '#/platform/files';

let server: Awaited<ReturnType<typeof startDataServer>>;
/** The HTTP statuses with which the server refuses the next files. It takes those that come afterwards. */
const refusals: number[] = [];
/**
 * Stands in for the page's busy display; its calls show when a save starts and stops blocking.
 */
const showBusy = vi.fn();

beforeAll(async () => {
  server = await startDataServer({ Order: [] });
  uriconfig.upload = `${server.origin}/file/upload`;
  uriconfig.review = `${server.origin}/preview`;
  let count = 0;
  // Each upload uses up one queued refusal or gets the next number as its name. The delay of 30
  // keeps a file on its way long enough for a save to meet it.
  server.replies['/file/upload'] = () => {
    const status = refusals.shift();
    if (status) return { status };
    const name = `${++count}.jpg`;
    const dataPack = [{ oname: name, nname: `p/${name}`, size: 5 }];
    return { after: 30, body: { success: true, status: 200, dataPack } };
  };
  // The pictures below point to this path, so the file must exist before the first upload.
  await files.writeText('/files/a.jpg', 'bytes');
});
afterAll(() => server.close());
// The server outlives each test, so its saves are emptied here. `refusals` is not: a test must use
// up what it queues, or the next one inherits the failure.
beforeEach(() => {
  server.saves.length = 0;
  showBusy.mockClear();
});

const picture = { uri: '/files/a.jpg', fileName: 'a.jpg', fileSize: 5, type: 'image/jpeg' };

function open() {
  const orders = server.open().createDataSet({ model: Order, fields: { Fstate: { length: 2000 } } }) as Collection;
  const [order] = orders.add({ Fname: '订单' })!;
  saveWithFiles(orders, showBusy);
  return { orders, order, pictures: filesOf(order, 'Fstate') };
}

test('a save waits for the files on their way, and two taps save once', async () => {
  const { orders, order, pictures } = open();
  pictures.add([picture, picture]);
  // Nothing is written into the record while the files are still under way.
  expect(order.data.Fstate).toBeUndefined();
  await Promise.all([orders.save(), orders.save()]);
  expect(server.saves).toHaveLength(1);
  // Files are joined by "|", each as name, size, stored path and type:
  // "1.jpg;5;p/1.jpg;image/jpeg;". The single `\d` holds as long as the whole run uploads fewer
  // than ten files, since the counter does not restart.
  expect(server.saves[0].__body).toMatch(/\d\.jpg;5;p\/\d\.jpg;image\/jpeg;\|\d\.jpg;5;/);
  // Two saves at once still give one pair of busy calls.
  expect(showBusy.mock.calls).toEqual([[true], [false]]);
});

test('a page learns whether all files have arrived, also those of rows that are not drawn', async () => {
  const { orders, pictures } = open();
  const manager = new DataStateManager({} as MbComponent);
  manager.orders = orders;
  orders.add({ Fname: '另一个' });
  const isComplete = () => manager.checkIsAttachmentAllUploaded('orders');
  refusals.push(500);
  pictures.add([picture]);
  expect(isComplete()).toBe(false);
  // `settled` resolves after a failure, too. The failed file keeps the answer at false until it is
  // removed, while the second order, which has no files, does not hold it back.
  await pictures.settled();
  expect(isComplete()).toBe(false);
  pictures.remove(pictures.files.get()[0].id);
  expect(isComplete()).toBe(true);
});

test('a file that failed frees its place and stops the save until it is sent again or removed', async () => {
  const { orders, order, pictures } = open();
  const failures: string[] = [];
  orders.on('validateerror', (_orders, { result }) => failures.push(result.message));
  refusals.push(500);
  pictures.add([picture]);
  await expect(orders.save()).rejects.toMatchObject({ className: 'ValidateError' });
  // One failure told, nothing sent to the server, and the failed file no longer counted.
  expect([failures.length, server.saves.length, pictures.count]).toEqual([1, 0, 0]);

  // The retry is not awaited: the save that follows has to wait for it by itself.
  pictures.retry(pictures.files.get()[0].id);
  await orders.save();
  expect(order.data.Fstate).toContain('.jpg;5;p/');
  expect(server.saves).toHaveLength(1);
});

test('what others write into the record takes the place of the stored files, not of those on their way', async () => {
  const { order, pictures } = open();
  pictures.read('old.jpg;1;p/old.jpg;image/jpeg;');
  pictures.add([picture]);
  pictures.read('new.jpg;1;p/new.jpg;image/jpeg;');
  // The new stored file replaces the old one and stands ahead of the picture still uploading.
  expect(pictures.files.get().map(({ fileName }) => fileName)).toEqual(['new.jpg', 'a.jpg']);
  await pictures.settled();
  expect(order.data.Fstate).toMatch(/^new\.jpg;.*\|\d\.jpg;5;/);

  // Index 0 twice, because the second file moves up once the first is gone.
  pictures.remove(pictures.files.get()[0].id);
  pictures.remove(pictures.files.get()[0].id);
  // Removing the last file leaves an empty text, unlike the undefined of a field that was not yet
  // written.
  expect(order.data.Fstate).toBe('');
});
