/*
 * Runs `File` and its request code against a local server, with the screens it opens replaced by
 * mocks. `server.replies` holds the answer for each path, and `server.asked` collects the
 * requests, so a test can also prove that none was sent. What reaches the platform is read from
 * `standIns.calls`. The server starts once for all tests, while the recorded calls and requests
 * are emptied before each.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { startServer } from '#/framework/core/server.fixture';
import { UsUtils } from '#/framework/core/session';
import { File } from '#/framework/function/files/File';
import { deleteFileOrFolder, nameOnly } from '#/framework/function/files/FileRequestManager';
import { navigate } from '#/framework/runtime/navigation/navigation';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { SiblingModal } from '#/framework/runtime/overlays/SiblingModal';
import { files } from '#/platform/files';
import { standIns } from '#/platform/standIns';

// Vitest lifts these mocks above the imports, so `File` already gets the replacements when it
// loads.
vi.mock('#/framework/runtime/navigation/navigation', () => ({ navigate: vi.fn() }));
vi.mock('#/framework/runtime/overlays/SiblingModal', () => ({ SiblingModal: { showImageViewer: vi.fn() } }));
vi.mock('#/framework/runtime/overlays/MessageManager', () => ({ MessageManager: { error: vi.fn() } }));

let server: Awaited<ReturnType<typeof startServer>>;

beforeAll(async () => {
  server = await startServer();
  const { origin } = server;
  // The server's origin is known only once it runs, so the shared configuration is filled in place
  // here, before any test reads it.
  Object.assign(uriconfig, {
    projectName: 'pelv/1234567',
    serverUrl: origin,
    upload: `${origin}/file/upload`,
    download: `${origin}/file/download`,
    review: `${origin}/file/static/preview`,
  });
  // The tests below look for this token in the request headers.
  UsUtils.lgToken = 'T';
});
afterAll(() => server.close());
beforeEach(() => {
  vi.clearAllMocks();
  standIns.reset();
  // Without this, the checks on the number of requests would count those of earlier tests.
  server.asked.length = 0;
});

/**
 * Resolves for failures too, since the callback gets both outcomes; tests look at `success`
 * instead of catching.
 */
const download = (path: string, name: string) => new Promise<any>((resolve) => File.downloadFile(path, name, resolve));

describe('uploading', () => {
  // The name holds `;`, the separator of the attachment text, to show that it cannot break the
  // text into wrong parts.
  const stored = {
    body: { success: true, status: 200, dataPack: [{ oname: 'a;b|c.pdf', nname: '2027/x1.pdf', size: 5 }] },
  };

  it('sends one form part, and gives the text that records keep', async () => {
    // Answers at the public path alone, so the upload succeeds only if `isPublic` changed the
    // address.
    server.replies['/file/public/upload'] = stored;
    await files.writeText('/files/报告.pdf', 'bytes');
    const calls: any[] = [];
    await new Promise<void>((complete) =>
      File.uploadFile({
        filePath: '/files/报告.pdf',
        isPublic: true,
        success: (result) => calls.push(result),
        complete,
      }),
    );
    const [{ headers, body }] = server.asked;
    expect(headers).toMatchObject({ token: 'T', 'content-type': expect.stringContaining('boundary=') });
    // The part is sent as plain bytes, although the attachment text below names the type as PDF:
    // that type is worked out from the file's ending.
    expect(body).toMatch(
      /name="files"; filename="报告.pdf"\r\nContent-Type: application\/octet-stream\r\n\r\nbytes\r\n/,
    );
    // From `a;b|c.pdf`, 5 and `2027/x1.pdf`: both marks in the name become `_`, and the type
    // closes the row.
    expect(calls[0].attachment).toBe('a_b_c.pdf;5;2027/x1.pdf;application/pdf');
    expect(JSON.parse(calls[0].data).url).toBe(
      `${server.origin}/file/public/static/preview?relativePath=2027/x1.pdf&pn=pelv/1234567`,
    );
  });

  // The second case says `success` but names no stored file, which must count as a failure as
  // well.
  it.each([
    ['a refusal', { body: { success: false, msg: '文件过大' } }],
    ['an answer without the file', { body: { success: true, dataPack: [] } }],
  ])('reports %s once', async (_, reply) => {
    server.replies['/file/upload'] = reply;
    const fail = vi.fn();
    // `complete` comes after `fail`, so the count is settled once this promise resolves.
    await new Promise<void>((complete) => File.uploadFile({ filePath: '/files/报告.pdf', fail, complete }));
    expect(fail).toHaveBeenCalledTimes(1);
  });
});

describe('downloading', () => {
  it('keeps files of one name from different places apart, and fetches each once', async () => {
    // The content depends on the address, so a mix-up of the two files would show in their text.
    server.replies['/file/download'] = ({ url }) => ({ body: url.includes('first') ? 'one' : 'two' });
    const first = await download('first/1.txt', '合同.txt');
    const second = await download('second/1.txt', '合同.txt');
    expect(await files.readText(first.path)).toBe('one');
    expect(await files.readText(second.path)).toBe('two');
    expect(server.asked[0]).toMatchObject({
      headers: { token: 'T' },
      url: expect.stringContaining('path=first/1.txt&pn='),
    });
    // The same address and name again: the file is found in its folder, and the count of requests
    // stays at two.
    expect(await download('first/1.txt', '合同.txt')).toEqual(first);
    expect(server.asked).toHaveLength(2);
  });

  // The first refusal comes with an HTTP status of success and is known only by its JSON body. The
  // second fails by its status, and its wording is left open.
  it.each([
    ['a refusal in the reply', { body: { success: false, status: 500, msg: '文件不存在' } }, '文件不存在'],
    ['a refusal by HTTP', { status: 404, body: { success: false } }, expect.any(String)],
  ])('never takes %s for the file', async (how, reply, error) => {
    server.replies['/file/download'] = reply;
    // Each case has an address of its own, and so a folder of its own.
    const path = `${how}/gone.pdf`;
    expect(await download(path, 'gone.pdf')).toEqual({ success: false, error });
    // A refused body left at the path would be found by the next download and returned as the
    // file. Getting the new text proves that nothing stayed.
    server.replies['/file/download'] = { body: 'there again' };
    expect(await files.readText((await download(path, 'gone.pdf')).path)).toBe('there again');
  });

  it('deletes all files of one name, and nothing of another', async () => {
    server.replies['/file/download'] = { body: 'data' };
    // The first and third share an address and therefore a folder, so deleting the whole folder
    // would wrongly take `说明.txt` along.
    const [first, second, other] = [
      await download('third/1.txt', '账单.txt'),
      await download('fourth/1.txt', '账单.txt'),
      await download('third/1.txt', '说明.txt'),
    ];
    // `temporary` is not 32 hexadecimal digits, so it is not a folder made for an address and must
    // be passed over.
    const kept = `${files.downloadPath}/temporary/账单.txt`;
    await files.writeText(kept, 'somebody else\'s');
    await deleteFileOrFolder('账单.txt');
    const paths = [first.path, second.path, other.path, kept];
    expect(await Promise.all(paths.map(files.exists))).toEqual([false, false, true, true]);
    // Nothing of that name is left, so the removal is tried on the plain path and its failure
    // comes through.
    await expect(deleteFileOrFolder('账单.txt')).rejects.toThrow();
  });

  // All of these leave an empty last part or `..` after splitting and trimming. The name is
  // refused before any request goes out.
  it.each(['', '..', '../..', 'folder/', ' '])('refuses the name "%s"', async (name) => {
    expect(await download('x.pdf', name)).toMatchObject({ success: false });
    expect(server.asked).toEqual([]);
  });

  it('takes the last part of a name that leads elsewhere', () => {
    // Backslashes separate as slashes do. `a..b` stays, as only names made wholly of up to two
    // dots are refused.
    expect(['../../etc/hosts', 'C:\\temp\\a.txt', 'a..b'].map(nameOnly)).toEqual(['hosts', 'a.txt', 'a..b']);
  });
});

describe('opening', () => {
  const preview = (path: string) => `${server.origin}/file/static/preview?relativePath=${path}&pn=pelv/1234567`;
  // The types handed to the phone's viewer, in the order of the calls.
  const opened = () =>
    standIns.calls.filter(({ name }) => name === 'files.open').map(({ arguments: [, type] }) => type);

  it('shows a server picture without a download', () => {
    // A picture goes to the viewer within the call itself, so there is nothing to wait for.
    File.openFile('2027/a.jpg');
    expect(SiblingModal.showImageViewer).toHaveBeenCalledWith([{ url: preview('2027/a.jpg') }], 0);
    // An entry with a `path` gets its preview address, one with a `url` keeps it, and the index is
    // passed on.
    File.openImageViewer([{ path: 'b.png' }, { url: 'https://x/c.png' }], 1);
    expect(SiblingModal.showImageViewer).toHaveBeenLastCalledWith(
      [{ url: preview('b.png') }, { url: 'https://x/c.png' }],
      1,
    );
    expect(server.asked).toEqual([]);
  });

  it('plays a sound, and hands other files to the phone', async () => {
    server.replies['/file/download'] = { body: 'data' };
    standIns.preset('files.open', undefined, undefined);
    // The sound is first downloaded, then opened as a local file, which is when the player is
    // chosen.
    File.openFile('2027/a.mp3', 'path', { fileName: '歌.mp3' });
    await vi.waitFor(() =>
      expect(navigate).toHaveBeenCalledWith('AudioPlayer', {
        path: expect.stringMatching('/歌.mp3$'),
        fileName: '歌.mp3',
      }),
    );
    File.openFile('2027/a.zip');
    // `outOpen` keeps the picture from the app's viewer, both before and after the download.
    File.openFile('2027/a.png', 'path', { outOpen: true });
    // Sorted, because the two downloads may finish in either order.
    await vi.waitFor(() => expect(opened().sort()).toEqual(['application/x-zip-compressed', 'image/png']));
  });

  it('says in words of our own that no app of the phone takes a file', async () => {
    standIns.preset('files.open', new Error("No app can preview files of type 'application/x-zip-compressed'."));
    // A local file needs no server, so the failure can only come from the viewer.
    File.openFile('/cache/a.zip', 'local');
    await vi.waitFor(() => expect(MessageManager.error).toHaveBeenCalledWith(expect.stringContaining('打不开')));
  });

  it('says when the download fails', async () => {
    server.replies['/file/download'] = { body: { success: false, msg: '文件不存在' } };
    File.openFile('2027/gone.zip');
    // The server's own words must arrive as the detail of the message.
    await vi.waitFor(() =>
      expect(MessageManager.error).toHaveBeenCalledWith(expect.objectContaining({ detail: '文件不存在' })),
    );
  });
});
