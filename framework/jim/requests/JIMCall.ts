import { CallMessageType } from '#/framework/jim/packets';
import { JIMRequest, type ReplyCallback } from '#/framework/jim/requests/JIMRequest';

export { CallMessageType };

/** Calls go over a channel of their own. */
export class JIMCall {
  /** Opens the channel. The token comes in the reply's `message`. */
  getRtcToken = (channelName: string, callback?: ReplyCallback) =>
    JIMRequest.get('/im/shengwang/getRtcToken', { channelName }, callback);
}
