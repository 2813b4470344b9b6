import { CallMessageType } from '#/framework/jim/packets';
import { JIMRequest, type ReplyCallback } from '#/framework/jim/requests/JIMRequest';

export { CallMessageType };

interface Chat {
  chatId: string;
  chatName: string;
}

/** Calls: the way into their channel, and how the two sides tell each other what becomes of one. */
export class JIMCall {
  constructor(private readonly sendText: (text: string, to: string, toName: string, msgType: number) => unknown) {}

  /** The token comes in the reply's `message`. */
  getRtcToken = (channelName: string, callback?: ReplyCallback) =>
    JIMRequest.get('/im/shengwang/getRtcToken', { channelName }, callback);

  askAudioCall = this.tells(CallMessageType.AudioCallTypeAsk, '发起语音通话');
  refuseAudioCall = this.tells(CallMessageType.AudioCallTypeRefuse, '已拒绝语音通话');
  startAudioCall = this.tells(CallMessageType.AudioCallTypeStart, '已开始语音通话');
  endAudioCall = this.tells(CallMessageType.AudioCallTypeEnd, '已结束语音通话');
  timeoutAudioCall = this.tells(CallMessageType.AudioCallTypeTimeout, '语音通话超时未接通');
  askVideoCall = this.tells(CallMessageType.VideoCallTypeAsk, '发起视频通话');
  refuseVideoCall = this.tells(CallMessageType.VideoCallTypeRefuse, '已拒绝视频通话');
  startVideoCall = this.tells(CallMessageType.VideoCallTypeStart, '已开始视频通话');
  endVideoCall = this.tells(CallMessageType.VideoCallTypeEnd, '已结束视频通话');
  timeoutVideoCall = this.tells(CallMessageType.VideoCallTypeTimeout, '视频通话超时未接通');

  private tells(state: number, text: string) {
    return ({ chatId, chatName }: Chat) => this.sendText(text, chatId, chatName, state);
  }
}
