import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { isFile } from '#/framework/jim/JIMMessageUtils';
import { JIMMsgStatus, type JIMMessage } from '#/framework/jim/packets';

/** The sign beside a message that is on its way, has failed, or has a file that waits at the server. */
export type Sign = 'busy' | 'failed' | 'waiting';

/** Whether a message was sent from this phone. A file that the member has sent from another one has a received file's name. */
export const isFromHere = (message: JIMMessage) =>
  !!message.outgoing &&
  !(isFile(message) && message.extras?.fileName === JIMFileHelper.getReceivedName(message.msgType, String(message.extras?.url)));

/** Whether the file of a message lies on this phone, if it has one. */
export const hasFile = (message: JIMMessage) =>
  !isFile(message) || message.msgStatus === JIMMsgStatus.success || isFromHere(message);

/** The sign of a message. One that is on its way stays busy when the app starts anew, since it goes on by itself. */
export function signOf(message: JIMMessage): Sign | undefined {
  const { msgStatus = JIMMsgStatus.sending } = message;
  if (!isFromHere(message) && !isFile(message)) return undefined;
  if (msgStatus === JIMMsgStatus.sending || msgStatus === JIMMsgStatus.downloading) return 'busy';
  if (msgStatus === JIMMsgStatus.notDownload) return 'waiting';
  return msgStatus === JIMMsgStatus.failed ? 'failed' : undefined;
}
