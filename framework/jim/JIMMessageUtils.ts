import { uriconfig } from '#/framework/core/config';
import { previewUrl } from '#/framework/core/files/attachment';
import { isServedBy } from '#/framework/core/servers';
import { UsUtils } from '#/framework/core/session';
import { StringFunc } from '#/framework/core/values/StringFunc';
import { JIMMsgType } from '#/framework/jim/packets';

const fileTexts: Record<number, string> = {
  [JIMMsgType.VOICE]: '一条语音',
  [JIMMsgType.VIDEO]: '一条视频',
  [JIMMsgType.IMAGE]: '一张图片',
  [JIMMsgType.MUSIC]: '一条音乐',
};

/** The ciphers take 16 bytes, the installations agree on 12 letters: zero bytes fill them up. */
const key = () => String(uriconfig.jim?.jimSerKey ?? '').padEnd(16, '\0');

let lastTime = 0;
/** The phone's clock may be wrong. So much it is behind the server's, in milliseconds. */
let behind = 0;

export const JIMMessageUtils = {
  /** What a notification says of a file. */
  getTextForMsgType: (msgType: number): string | undefined => fileTexts[msgType],
  /** Messages written at once keep their order. */
  getCreateTime() {
    const now = Date.now() + behind;
    const isAtOnce = now <= lastTime && lastTime < now + 100;
    return (lastTime = isAtOnce ? lastTime + 1 : now);
  },
  /** The server has just told its time. Some seconds are the way here. */
  setTime(time = Date.now()) {
    const difference = time - Date.now();
    behind = Math.abs(difference) > 5000 ? difference : 0;
  },
  isFileMsgType: (msgType: number) => msgType in fileTexts,

  encryptContent: (text: string) => StringFunc.encrypt(text, key()),
  decryptContent: (text: string) => StringFunc.decrypt(text, key()),

  /** The picture of a member, from the text that the record has for it. The sign-in goes to our own server only. */
  getPhotoPath(photo?: string) {
    if (!photo) return undefined;
    const uri = photo.startsWith('http') ? photo : previewUrl(photo.split(';')[2] ?? '');
    return isServedBy(uri, [uriconfig.serverUrl]) ? { uri, headers: { token: UsUtils.lgToken ?? '' } } : { uri };
  },
};
