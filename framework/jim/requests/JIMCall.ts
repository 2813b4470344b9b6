import { imService } from '#/framework/function/imService';
import { callTexts } from '#/framework/jim/kinds';
import { CallMessageType, type CallStatus, type ChatAddress } from '#/framework/jim/packets';
import { JIMRequest, type ReplyCallback } from '#/framework/jim/requests/JIMRequest';

export { CallMessageType };

const tell = (status: CallStatus) => ({ chatId, chatName }: ChatAddress) =>
  imService.sendText(callTexts[status], chatId, chatName, status);

/** Calls go over a channel of their own. Texts tell the friend how a call stands. */
export class JIMCall {
  /** Opens the channel. The token comes in the reply's `message`. */
  getRtcToken = (channelName: string, callback?: ReplyCallback) =>
    JIMRequest.get('/im/shengwang/getRtcToken', { channelName }, callback);

  askAudioCall = tell(CallMessageType.AudioCallTypeAsk);
  refuseAudioCall = tell(CallMessageType.AudioCallTypeRefuse);
  startAudioCall = tell(CallMessageType.AudioCallTypeStart);
  endAudioCall = tell(CallMessageType.AudioCallTypeEnd);
  timeoutAudioCall = tell(CallMessageType.AudioCallTypeTimeout);
  askVideoCall = tell(CallMessageType.VideoCallTypeAsk);
  refuseVideoCall = tell(CallMessageType.VideoCallTypeRefuse);
  startVideoCall = tell(CallMessageType.VideoCallTypeStart);
  endVideoCall = tell(CallMessageType.VideoCallTypeEnd);
  timeoutVideoCall = tell(CallMessageType.VideoCallTypeTimeout);
}
