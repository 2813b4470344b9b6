import { recordIn } from '#/framework/core/values/record';
import { GroupMessageType, JIMChatType, type JIMMessage } from '#/framework/jim/packets';

const { GroupMessageTypeCreate, GroupMessageTypeAddMember, GroupMessageTypeKickMember, GroupMessageTypeDissolve } =
  GroupMessageType;

/** What the server tells of a group's members. */
interface News {
  members?: { userId: string; userName: string }[];
  /** Who has invited them. */
  pullUserId?: string;
  pullUserName?: string;
  kickUserName?: string;
  groupOwnerId?: string;
  groupOwnerName?: string;
  groupId?: string | number;
  groupName?: string;
}

type Composer = (news: News, ownId: string) => string | undefined;

const quoted = (...names: (string | undefined)[]) => `"${names.join('、')}"`;

/** The names of those invited, without the member himself and whoever has invited them. */
const others = ({ members = [], pullUserId }: News, ownId: string, most: number) =>
  members.filter(({ userId }) => userId !== ownId && userId !== pullUserId).map(({ userName }) => userName).slice(0, most);

const composers: Record<number, Composer> = {
  [GroupMessageTypeCreate](news, ownId) {
    if (!news.members?.length) return undefined;
    const isMine = news.pullUserId === ownId;
    const names = others(news, ownId, 4);
    const begin = isMine ? '你邀请' : `${quoted(news.pullUserName)}邀请你${names.length ? '和' : ''}`;
    return `${begin}${names.length ? quoted(...names) : ''}加入了群聊`;
  },

  [GroupMessageTypeAddMember](news, ownId) {
    const { members = [], pullUserId, pullUserName } = news;
    if (!members.length) return undefined;
    const isMine = pullUserId === ownId;
    const names = others(news, ownId, 5);
    const invited = [
      !isMine && members.some(({ userId }) => userId === ownId) && '你',
      names.length > 0 && quoted(...names),
    ];
    const count = members.length > 4 ? `...等${members.length}人` : '';
    return `${isMine ? '你' : quoted(pullUserName)}邀请${invited.filter(Boolean).join('和')}${count}加入了群聊`;
  },

  [GroupMessageTypeKickMember]: ({ kickUserName }) => `你被${quoted(kickUserName)}移出群聊`,

  [GroupMessageTypeDissolve]: ({ groupOwnerId, groupOwnerName }, ownId) =>
    `${groupOwnerId === ownId ? '你' : (groupOwnerName ?? '')}解散了群聊`,
};

/** Whether a message says that a group's members have changed, or that it has ended. */
export const tellsOfMembers = ({ msgType }: JIMMessage) => msgType in composers;

/**
 * Turns the server's news of a group into a line that members can read. Answers a new message with that line, or the given
 * message when it is no such news.
 */
export function composeGroupLine(message: JIMMessage, ownId: string): JIMMessage {
  const news = recordIn<News>(message.content);
  const content = news && composers[message.msgType]?.(news, ownId);
  if (!content) return message;
  // A member who was removed from a group is told in private. The line belongs into the group's chat.
  const isPrivate = message.msgType === GroupMessageTypeKickMember;
  // The group may have got another name since.
  const name = (!isPrivate && message.extras?.toName) || news.groupName;
  const extras: Record<string, any> = { ...news, fromName: name, toName: name };
  if (message.msgType === GroupMessageTypeCreate && news.pullUserId === ownId) extras.isMeCreate = true;
  return { ...message, content, extras, ...(isPrivate && { chatType: JIMChatType.PublicChat, groupId: news.groupId }) };
}
