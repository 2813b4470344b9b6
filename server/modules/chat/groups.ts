/*
 * Handles the requests about group chats, with groups kept in `chat_group` and their members in
 * `chat_member`. Requests about one existing group look it up through the member who asks, so
 * outsiders get no further, and some also require that he owns it. Changes then reach the phones
 * in two ways: `announce` posts a message that waits for absent members, while `refresh` only has
 * connected phones load the group again. Both read the member list at the moment they are called,
 * so their place before or after an insert or delete decides who hears of it.
 */
import { randomUUID } from 'node:crypto';
import { Command, GroupMessageType, groupNumber } from '#/framework/jim/packets';
import type { Call } from '#/server/core/call';
import { names } from '#/server/core/input';
import { limits } from '#/server/core/limits';
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { countTry } from '#/server/core/tries';
import { mayTalk } from '#/server/modules/chat/friends';
import { tell } from '#/server/modules/chat/lines';
import { post, receipt } from '#/server/modules/chat/mailbox';
import { paged } from '#/server/modules/chat/paged';
import { nameOf } from '#/server/modules/chat/people';

interface Group {
  id: string;
  name: string;
  owner: string;
}

const { GroupMessageTypeCreate, GroupMessageTypeAddMember, GroupMessageTypeKickMember, GroupMessageTypeDissolve } =
  GroupMessageType;

const member = 'select id userId, name username, photo from member';
/**
 * `:group` has to be bound by whoever runs this. `rowid` puts the members in the order in which
 * they joined.
 */
const members = `select member.* from chat_member it join (${member}) member on userId = it.owner
  where it.chat_group = :group order by it.rowid`;

export const membersOf = (call: Call, group: string): { userId: string }[] => call.rows(members, { group });

/** The group of that id, if the member is in it. Everybody else gets the same refusal, whether it exists or not. */
export function ownGroup(call: Call, groupId: unknown): Group {
  // `:member` is not among the values here, because the call binds it itself. The join yields a
  // row only if he is in the group, and `String` lets a phone send the id as number or text.
  const group = call.row(`select it.id, it.name, it.owner from chat_group it
    join chat_member on chat_group = it.id and chat_member.owner = :member where it.id = :id`, { id: String(groupId) });
  if (!group) throw refuse('您不在该群聊中');
  return group;
}

/** The group of that id, if it is the member's own. */
function led(call: Call, groupId: unknown) {
  // Membership is checked first, so that somebody outside the group learns nothing about who owns
  // it.
  const group = ownGroup(call, groupId);
  if (group.owner !== call.member) throw refuse('只有群主可以这样做');
  return group;
}

/** Sends the server's news of a group to its members. The phones put it into words. */
function announce(call: Call, { id, name }: Group, type: number, news: object, kicked?: string) {
  // `groupId` and `groupName` come after the spread, so nothing in `news` can replace them.
  const content = JSON.stringify({ ...news, groupId: groupNumber(id), groupName: name });
  const line = { client_id: randomUUID(), type, content };
  // A removed member gets no messages of the group: this one comes to him alone, from whoever has removed him.
  if (kicked) post(call, { ...line, receiver: kicked }, [kicked]);
  else post(call, { ...line, owner: null, chat_group: id }, membersOf(call, id).map(({ userId }) => userId));
}

/** Takes friends of the member into the group. */
function invite(call: Call, group: Group, ids: string[], type: number) {
  const before = new Set(membersOf(call, group.id).map(({ userId }) => userId));
  // Those already in the group drop out before the friend check: they need not be friends of the
  // one who invites.
  const added = ids.filter((id) => !before.has(id));
  if (!added.every((id) => mayTalk(call, id))) throw refuse('只能邀请好友加入群聊');
  if (before.size + added.length > limits.chatMembers) throw refuse('群成员过多');
  // The rows must be there before `announce` reads the member list, or the newcomers would not get
  // the message.
  for (const owner of added) call.insert('chat_member', { chat_group: group.id, owner });
  if (!added.length) return;
  announce(call, group, type, {
    pullUserId: call.member, pullUserName: nameOf(call),
    members: added.map((userId) => ({ userId, userName: nameOf(call, userId) })),
  });
}

/** Has the members' phones load the group anew, after a change that no message in it tells of. */
function refresh(call: Call, groupId: string) {
  // The caller is named separately because after `leave` the list no longer holds him. Double
  // entries do no harm, as `tell` makes a set of them.
  const concerned = [call.member, ...membersOf(call, groupId).map(({ userId }) => userId)];
  call.afterwards(() => tell(call, concerned, { command: Command.changed, data: { groupId } }));
}

const remove = (call: Call, group: string, owner: string) =>
  call.run('delete from chat_member where chat_group = :group and owner = :owner', { group, owner });

/** Takes the member out of the group. When it was his own, it passes to whoever has been there longest. */
function leave(call: Call, group: string) {
  // His row goes first, or the search for the next owner could find the very member who leaves.
  remove(call, group, call.member);
  // Nothing changes here for a member who does not own the group. When nobody is left, the
  // subquery gives null and `coalesce` keeps the old owner.
  call.run(`update chat_group set owner = coalesce(
      (select owner from chat_member where chat_group = :group order by rowid limit 1), owner)
    where id = :group and owner = :member`, { group });
  refresh(call, group);
}

/** Takes a member whose account closes out of the chat. */
export function leaveChat(call: Call) {
  for (const { chat_group } of call.rows('select chat_group from chat_member where owner = :member')) leave(call, chat_group);
  call.run('update friend_request set status = 2 where status = 0 and :member in (owner, receiver)');
  // `receipt` also deletes the text of messages that waited for him alone, which merely emptying
  // `chat_waiting` would not do.
  for (const { message: msgId } of call.rows('select message from chat_waiting where owner = :member')) receipt(call, { msgId });
}

function groupName(name: unknown) {
  // A line break or a run of blanks inside the name becomes one space, and a name of blanks alone
  // becomes empty, which the next line refuses.
  const text = String(name ?? '').trim().replace(/\s+/g, ' ');
  if (!text) throw refuse('请输入群聊名称');
  if (text.length > 100) throw refuse('群聊名称过长');
  return text;
}

export const operations = {
  '/im/group/create': bar((call, { name, members: ids }) => {
    const others = ids.filter((id: string) => id !== call.member);
    if (!others.length) throw refuse('请选择群成员');
    countTry(call, [['群聊', call.member, 30]], 3600, '创建群聊过于频繁，请稍后再试');
    const group = { id: call.number('chat_group', 'id'), name: groupName(name), owner: call.member };
    call.insert('chat_group', group);
    // Without `owner` the row is the caller's own. It precedes the others, so he counts towards
    // the limit in `invite` and gets the news as well.
    call.insert('chat_member', { chat_group: group.id });
    invite(call, group, others, GroupMessageTypeCreate);
    return { data: { id: groupNumber(group.id) } };
  }, { members: names }),

  '/im/group/addMember': bar((call, { groupId, members: ids }) => {
    // Any member may invite, not just the owner, but only friends of his own.
    invite(call, ownGroup(call, groupId), ids, GroupMessageTypeAddMember);
  }, { members: names }),

  '/im/group/kickMember': bar((call, { groupId, members: ids }) => {
    const group = led(call, groupId);
    if (ids.includes(call.member)) throw refuse('群主不能移出自己');
    const news = { kickUserId: call.member, kickUserName: nameOf(call) };
    for (const id of ids) if (remove(call, group.id, id)) announce(call, group, GroupMessageTypeKickMember, news, id);
    refresh(call, group.id);
  }, { members: names }),

  '/im/group/dissolve': bar((call, { groupId }) => {
    const group = led(call, groupId);
    // This must precede the delete, after which the message would have no readers.
    announce(call, group, GroupMessageTypeDissolve, { groupOwnerId: call.member, groupOwnerName: nameOf(call) });
    // The group's own row stays, since messages that still wait take the group's name from it.
    call.run('delete from chat_member where chat_group = :id', { id: group.id });
  }),

  '/im/group/quit': bar((call, { groupId }) => leave(call, ownGroup(call, groupId).id)),

  '/im/group/change': bar((call, { groupId, name }) => {
    const { id } = led(call, groupId);
    call.run('update chat_group set name = :name, edited = :now where id = :id', { id, name: groupName(name) });
    refresh(call, id);
  }),

  '/im/group/myAllGroup': bar((call) => {
    const groups = call.rows(`select it.id, it.name groupName from chat_member join chat_group it on it.id = chat_group
      where chat_member.owner = :member order by chat_member.rowid`);
    return { data: groups.map(({ id, groupName }) => ({ groupId: groupNumber(id), groupName })) };
  }),

  '/im/group/load': bar((call, { groupId }) => {
    const { id, name } = ownGroup(call, groupId);
    return { data: { id: groupNumber(id), groupName: name, memberNum: membersOf(call, id).length } };
  }),

  '/im/group/isOwner': bar((call, { groupId }) => ({ data: ownGroup(call, groupId).owner === call.member })),

  '/im/group/members': bar((call, { groupId, curPage, limit }) => {
    const { id: group, owner } = ownGroup(call, groupId);
    const page = paged(call, members, { group, curPage, limit });
    // The owner is looked up separately, as he may not be on the page asked for.
    return { data: { ...page, owner: call.row(`${member} where id = :owner`, { owner }) } };
  }),
};
