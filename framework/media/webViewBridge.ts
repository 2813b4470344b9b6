import { uriconfig } from '#/framework/core/config';
import { isServedBy } from '#/framework/core/servers';
import { UsUtils } from '#/framework/core/session';
import { MediaFunc } from '#/framework/function/media/MediaFunc';
import { goBack, navigate } from '#/framework/runtime/navigation/navigation';

/** What a web page can ask of the app: it posts `{"method", "option"}` as JSON, and is answered in the same way. */
const operations: Record<string, (option: Record<string, any>) => Promise<object> | object | void> = {
  chooseImage: (option) => choose({ ...option }, { method: 'chooseImage', success: false }),
  openCamera: () => choose({ sourceType: ['camera'] }),
  openImageLibrary: () => choose({ sourceType: ['album'] }),

  openVideoRecorder: () =>
    new Promise((resolve) => {
      const callback = (video: object, { duration }: { duration: number }) => resolve({ ...video, duration });
      navigate('VideoRecorder', { callback });
    }),

  close: () => goBack(),

  getLoginInfo: () => ({
    data: { token: UsUtils.lgToken, host: uriconfig.url, projectName: uriconfig.projectName },
  }),
};

const failed = { success: false };

/** The page cannot read the phone's files, so the pictures themselves go along. */
const choose = ({ sourceType, count, sizeType }: Record<string, any>, failure: object = failed) =>
  MediaFunc.chooseImage({ sourceType, count, sizeType, includeBase64: true }).catch(() => failure);

/** Only pages of the servers that the app is configured with are served, and the sign-in stays with its own server. */
const isServed = (method: string, sender: string) => isServedBy(sender, method === 'getLoginInfo' ? [uriconfig.url] : undefined);

/** Answers a message from the page at the address `sender`. */
export async function answerPage({ data, url: sender }: { data: string; url: string }, post: (text: string) => void) {
  try {
    // Pages on iOS encode what they post.
    const { method, option = {} } = JSON.parse(/^%7b/i.test(data) ? decodeURIComponent(data) : data);
    if (!Object.hasOwn(operations, method)) throw new Error(`There is no method ${method}`);
    // The error does not name the address, which may hold secrets.
    if (!isServed(method, sender)) throw new Error(`${method} is not for this page`);
    const answer = await operations[method]!(option);
    if (answer) post(JSON.stringify(answer === failed ? failed : { ...answer, method }));
  } catch (error) {
    console.warn('ShowWebViewPage onMessage错误', error);
  }
}
