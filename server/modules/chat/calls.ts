import { limits } from '#/server/core/limits';
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { playedHere } from '#/server/core/standIns';
import { giveTicket } from '#/server/core/tickets';
import { countTry } from '#/server/core/tries';

export const operations = {
  /** A ticket to a call, for whoever knows its channel. This server stands in for the provider that carries the voices. */
  '/im/shengwang/getRtcToken': bar((call, { channelName }) => {
    playedHere(call, '语音和视频通话');
    if (!/^\w{1,64}$/.test(String(channelName ?? ''))) throw refuse('通话频道有误');
    countTry(call, [['通话', call.member, limits.freeRows[0]]], 60, '操作过于频繁，请稍后再试');
    return { message: giveTicket(call, '通话', String(channelName), 24 * 3600) };
  }),
};
