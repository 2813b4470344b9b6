import { useSyncExternalStore } from 'react';
import { deviceEvents } from '#/framework/core/emitter';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMMessageUtils } from '#/framework/jim/JIMMessageUtils';
import { JIMService } from '#/framework/jim/JIMService';
import { JIMMsgStatus, JIMNotificationType, type JIMMessage } from '#/framework/jim/packets';

/** Beside a message that is not all there: on its way, stuck, or with a file that waits at the server. */
export type Sign = 'busy' | 'failed' | 'waiting';

const isFile = ({ msgType }: JIMMessage) => JIMMessageUtils.isFileMsgType(msgType);

/** Whether this phone has sent it. What the member has written on another one came like everybody's. */
export const isFromHere = (message: JIMMessage) =>
  !!message.outgoing &&
  !(isFile(message) && message.extras?.fileName === JIMFileHelper.getReceivedName(message.msgType, String(message.extras?.url)));

/** Whether what it shows or plays lies on this phone. */
export const hasFile = (message: JIMMessage) =>
  !isFile(message) || message.msgStatus === JIMMsgStatus.success || isFromHere(message);

/** What is stored as under way, and is not after a new start, has failed. */
export function signOf(message: JIMMessage): Sign | undefined {
  const { msgId, msgStatus = JIMMsgStatus.sending } = message;
  if (!isFromHere(message) && !isFile(message)) return undefined;
  if (msgStatus === JIMMsgStatus.sending) return JIMService.isSendingMsgId(msgId) ? 'busy' : 'failed';
  if (msgStatus === JIMMsgStatus.downloading) return JIMService.isDownloadingMsgId(msgId) ? 'busy' : 'failed';
  if (msgStatus === JIMMsgStatus.notDownload) return 'waiting';
  return msgStatus === JIMMsgStatus.failed ? 'failed' : undefined;
}

const subscribe = (look: () => void) => {
  const listening = deviceEvents.on(JIMNotificationType.MessageIsUnderWay, look);
  return () => listening.remove();
};

export const useSign = (message: JIMMessage) => useSyncExternalStore(subscribe, () => signOf(message));
