import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { playedHere } from '#/server/core/standIns';
import { giveTicket } from '#/server/core/tickets';

export const operations = {
  /** A ticket to a call, for whoever knows its channel. This server stands in for the provider that carries the voices. */
  '/im/shengwang/getRtcToken': bar((call, { channelName }) => {
    playedHere(call, '语音和视频通话');
    if (!/^\w{1,64}$/.test(String(channelName ?? ''))) throw refuse('通话频道有误');
    return { message: giveTicket(call, '通话', String(channelName), 24 * 3600) };
  }),
};
