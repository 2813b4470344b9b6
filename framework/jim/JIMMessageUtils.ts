import { uriconfig } from '#/framework/core/config';
import { pictureUrl } from '#/framework/core/files/attachment';
import { isServedBy } from '#/framework/core/servers';
import { UsUtils } from '#/framework/core/session';
import { StringFunc } from '#/framework/core/values/StringFunc';
import { fileKinds } from '#/framework/jim/kinds';
import type { NewMessage } from '#/framework/jim/packets';

/** The key of the ciphers, which need 16 bytes. Installations agree on 12 letters, and zero bytes fill up the rest. */
const key = () => String(uriconfig.jim?.jimSerKey ?? '').padEnd(16, '\0');

/** How far the phone's clock is behind the server's, in milliseconds. */
let behind = 0;

export const JIMMessageUtils = {
  /** What a notification says of a file. */
  getTextForMsgType: (msgType: number): string | undefined => fileKinds[msgType]?.text,
  /** The time for a new message, until the server gives it one. */
  getCreateTime: () => Date.now() + behind,
  /** Corrects the times of new messages by the server's clock. A few seconds don't count: the answer took them to get here. */
  setTime(time = Date.now()) {
    const difference = time - Date.now();
    behind = Math.abs(difference) > 5000 ? difference : 0;
  },
  isFileMsgType: (msgType: number) => !!fileKinds[msgType],

  encryptContent: (text: string) => StringFunc.encrypt(text, key()),
  decryptContent: (text: string) => StringFunc.decrypt(text, key()),

  /**
   * The address of a member's picture, from the text in his record. Members can write any address there. Only our own
   * servers are asked, since any other would learn where the viewer is.
   */
  getPhotoPath(photo?: string) {
    const uri = pictureUrl(photo);
    if (!isServedBy(uri)) return undefined;
    return isServedBy(uri, [uriconfig.serverUrl]) ? { uri, headers: { token: UsUtils.lgToken ?? '' } } : { uri };
  },
};

/** Whether a message is a picture, a film, a recording or a piece of music. */
export const isFile = ({ msgType }: NewMessage) => JIMMessageUtils.isFileMsgType(msgType);
