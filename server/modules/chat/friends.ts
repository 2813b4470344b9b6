/*
 * Keeps friendships and the applications that lead to them. A friendship is two rows, one for each
 * side, written together on agreement and deleted together. An application is open with status 0,
 * accepted with 1 and expired with 2. Changes that concern both members are announced, so that
 * their phones load the lists again.
 */
import { Command } from '#/framework/jim/packets';
import type { Call } from '#/server/core/call';
import { later } from '#/server/core/clock';
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { countTry } from '#/server/core/tries';
import { tell } from '#/server/modules/chat/lines';
import { paged } from '#/server/modules/chat/paged';

/**
 * Looks at one direction only. That is enough as long as both rows of a friendship are written and
 * deleted together.
 */
export const isFriend = (call: Call, friend: string) =>
  !!call.row('select 1 from friend where owner = :member and friend = :friend', { friend });

/** Whether the two may write to each other: friends do, and a member and his service contact. */
export const mayTalk = (call: Call, other: string) => isFriend(call, other) || !!call.row(`select 1 from member
  where id = :member and service_contact = :other or id = :other and service_contact = :member`, { other });

/** Has the phones of both members load their friends and applications anew. */
const announce = (call: Call, other: string) =>
  call.afterwards(() => tell(call, [call.member, other], { command: Command.changed, data: {} }));

/**
 * Applications between the two, whoever applied. The brackets matter: without them a condition
 * joined by `and` would hold for one direction only.
 */
const between = '(owner = :member and receiver = :other or owner = :other and receiver = :member)';

/**
 * Sent and received applications in one list, newest first; `rowid` decides between equal times.
 * Times are stored eight hours ahead of UTC and go out in milliseconds: 10:00 is taken as 02:00
 * UTC.
 */
const applications = `select it.id, it.words postscript, unixepoch(it.written, '-8 hours') * 1000 createTime, it.status,
    sender.id sendUserId, sender.name sendUserName, sender.photo sendUserHeadPhoto,
    receiver.id receiveUserId, receiver.name fromNickName, receiver.photo receiveUserHeadPhoto
  from friend_request it join member sender on sender.id = it.owner join member receiver on receiver.id = it.receiver
  where it.owner = :member or it.receiver = :member order by it.written desc, it.rowid desc`;

/**
 * Used both to count and to mark as read, so the number falls to zero after reading.
 */
const unseen = 'receiver = :member and status = 0 and seen is null';

export const operations = {
  '/im/user/isFriend': bar((call, { friendId }) => ({ data: mayTalk(call, String(friendId)) })),

  '/im/user/deleteFriend': bar((call, { toUserId: other }) => {
    // Takes away both sides' rows, so neither keeps a friend who has lost him.
    const both = 'owner = :member and friend = :other or owner = :other and friend = :member';
    if (call.run(`delete from friend where ${both}`, { other })) announce(call, other);
  }),

  /** Applies for a friendship. While an application is open, another one changes nothing. */
  '/im/applyFriend/addFriendSimple': bar((call, { toUserId, postscript }) => {
    // Made a string first, since the strict comparison with the member's own id would miss a
    // number.
    const receiver = String(toUserId);
    if (receiver === call.member) throw refuse('不能添加自己为好友');
    if (!call.row('select 1 from member where id = :receiver and closed is null', { receiver })) throw refuse('用户不存在');
    if (isFriend(call, receiver)) throw refuse('你们已经是好友了');
    const isOpen = 'owner = :member and receiver = :receiver and status = 0';
    // Comes before the count, so repeating an open application uses up none of the 30 tries an
    // hour.
    if (call.row(`select 1 from friend_request where ${isOpen}`, { receiver })) return;
    countTry(call, [['好友申请', call.member, 30]], 3600, '好友申请过于频繁，请稍后再试');
    const id = call.number('friend_request', 'id');
    call.insert('friend_request', { id, receiver, words: String(postscript ?? '').slice(0, 100), status: 0 });
    announce(call, receiver);
  }),

  '/im/applyFriend/agreeFriend': bar((call, { applyId }) => {
    // Only the receiver finds the application; its sender cannot agree to it himself.
    const application = call.row('select * from friend_request where id = :id and receiver = :member', { id: String(applyId) });
    if (!application || application.status === 2) throw refuse('好友申请已过期');
    // Already accepted: agreeing twice is no error and changes nothing.
    if (application.status) return;
    const { owner: other } = application;
    // If both had applied to each other, this one agreement closes both applications.
    call.run(`update friend_request set status = 1, edited = :now where status = 0 and ${between}`, { other });
    for (const [owner, friend] of [[call.member, other], [other, call.member]]) {
      // Checked for each side, so a row that is there already is not doubled.
      const isThere = call.row('select 1 from friend where owner = :owner and friend = :friend', { owner, friend });
      if (!isThere) call.insert('friend', { owner, friend });
    }
    announce(call, other);
  }),

  '/im/applyFriend/list': bar((call, { curPage, limit }) => ({ data: paged(call, applications, { curPage, limit }) })),
  '/im/applyFriend/unread': bar((call) => ({ data: call.row(`select count(*) count from friend_request where ${unseen}`).count })),
  '/im/applyFriend/read': bar((call) => void call.run(`update friend_request set seen = 1 where ${unseen}`)),
};

/** Applications that nobody answers expire after a month. */
export function due(call: Call) {
  // Thirty days, not a calendar month. Only open applications expire; accepted ones keep their
  // status.
  const monthAgo = later(call.now, -30 * 24 * 3600);
  call.run('update friend_request set status = 2 where status = 0 and written < :monthAgo', { monthAgo });
}
