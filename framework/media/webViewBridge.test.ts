/*
 * Posts messages to `answerPage` as a page at a given address would, and compares what comes back.
 * The picture chooser and the navigation are mocked, which leaves the bridge's own work: whom it
 * serves, what it runs and how it words the answer. A refused message is logged and not thrown, so
 * for the tests it is an empty list of answers.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { uriconfig } from '#/framework/core/config';
import { UsUtils } from '#/framework/core/session';
import { MediaFunc } from '#/framework/function/media/MediaFunc';
import { answerPage } from '#/framework/media/webViewBridge';
import { goBack, navigate } from '#/framework/runtime/navigation/navigation';

vi.mock('#/framework/function/media/MediaFunc', () => ({ MediaFunc: { chooseImage: vi.fn() } }));
vi.mock('#/framework/runtime/navigation/navigation', () => ({ goBack: vi.fn(), navigate: vi.fn() }));

const own = 'https://mall.example/render/1/index.html';
const wallet = 'https://wallet.example/#/pages';

beforeEach(() => {
  vi.clearAllMocks();
  // The bridge warns about each refusal, which would fill the test output.
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  Object.assign(uriconfig, { url: 'https://mall.example', nvxH5: 'https://wallet.example', projectName: 'pelv/1' });
  UsUtils.lgToken = 'secret';
});

/** What the page at that address hears back. */
async function ask(message: unknown, url = own) {
  const answers: any[] = [];
  // Text is posted as it stands, so that a test can send broken JSON or an encoded message.
  const data = typeof message === 'string' ? message : JSON.stringify(message);
  await answerPage({ data, url }, (text) => answers.push(JSON.parse(text)));
  return answers;
}

it('gives the sign-in to pages of its own server only', async () => {
  const info = { method: 'getLoginInfo', data: { token: 'secret', host: 'https://mall.example', projectName: 'pelv/1' } };
  expect(await ask({ method: 'getLoginInfo' })).toEqual([info]);
  // The wallet is a configured server and still gets no sign-in. The second address begins with
  // the text of the own one, so comparing beginnings would let it pass; the third differs in its
  // scheme alone.
  for (const other of [wallet, 'https://mall.example.evil.com/', 'http://mall.example/', 'about:blank', '']) {
    expect(await ask({ method: 'getLoginInfo' }, other)).toEqual([]);
  }
});

it('serves the pages of configured servers, and no others', async () => {
  await ask({ method: 'close' }, wallet);
  expect(goBack).toHaveBeenCalledTimes(1);
  await ask({ method: 'close' }, 'https://evil.example/');
  // Every plain object inherits `toString`, so a mere lookup would find and run it. Only the
  // table's own keys count.
  for (const message of ['no JSON', { method: 'toString' }, { method: 'eval' }]) expect(await ask(message)).toEqual([]);
  expect(goBack).toHaveBeenCalledTimes(1);
});

it('answers with pictures, or that there are none', async () => {
  vi.mocked(MediaFunc.chooseImage).mockResolvedValue({ tempFilePaths: ['/a.png'], success: true } as any);
  expect(await ask({ method: 'openCamera' })).toMatchObject([{ method: 'openCamera', tempFilePaths: ['/a.png'] }]);
  expect(MediaFunc.chooseImage).toHaveBeenCalledWith(expect.objectContaining({ sourceType: ['camera'] }));

  vi.mocked(MediaFunc.chooseImage).mockRejectedValue({ errMsg: 'cancel' });
  // This failure is an object of its own and goes out with its method, while the shared one of the
  // next call goes out without.
  expect(await ask({ method: 'chooseImage', option: { count: 1 } })).toEqual([{ method: 'chooseImage', success: false }]);
  expect(await ask(encodeURIComponent('{"method":"openImageLibrary"}'))).toEqual([{ success: false }]);
});

it('answers with the video that was recorded', async () => {
  vi.mocked(navigate).mockImplementation((_screen, params) => params!.callback({ uri: '/v.mp4' }, { duration: 7 }));
  expect(await ask({ method: 'openVideoRecorder' })).toEqual([{ method: 'openVideoRecorder', uri: '/v.mp4', duration: 7 }]);
});
