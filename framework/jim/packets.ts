/** What travels over the line to the chat server, and how a message is kept on the phone. */

export const JIMMsgType = {
  TEXT: 0, IMAGE: 1, VOICE: 2, VIDEO: 3, MUSIC: 4, NEWS: 5, LOCATION: 6, DOCUMENT: 7, LOCAL_LINK: 9, SCHEDULE: 10,
  VIDEOCALL: 11, AUDIOCALL: 12, STATUSUPDATE: 13, WEBPAGE: 14,
} as const;

type OneOf<Names> = Names[keyof Names];
export type MessageKind = OneOf<typeof JIMMsgType>;

/**
 * A value for each kind of message, or null where a kind has none of its own. The compiler reports a kind that is missing.
 * A newer phone may send kinds that this one does not know: their value is undefined.
 */
export type ByKind<Value> = Record<MessageKind, Value | null> & Record<number, Value | null | undefined>;

/** Lines that the server writes into a group. */
export const GroupMessageType = {
  GroupMessageTypeCreate: 101, GroupMessageTypeAddMember: 102, GroupMessageTypeKickMember: 103, GroupMessageTypeDissolve: 104,
} as const;

/** How a call stands: `extras.callStatus`. */
export const CallMessageType = {
  AudioCallTypeAsk: 20, AudioCallTypeRefuse: 21, AudioCallTypeStart: 22, AudioCallTypeEnd: 23, AudioCallTypeTimeout: 24,
  VideoCallTypeAsk: 25, VideoCallTypeRefuse: 26, VideoCallTypeStart: 27, VideoCallTypeEnd: 28, VideoCallTypeTimeout: 29,
} as const;
export type CallStatus = OneOf<typeof CallMessageType>;

/** A chat is with a group (`PublicChat`) or with a friend. */
export const JIMChatType = { UnKnowChat: 0, PublicChat: 1, PrivateChat: 2 } as const;

export const JIMMsgStatus = { failed: -1, sending: 0, success: 1, downloading: 2, notDownload: 3, revoke: 4 } as const;

export const JIMLoginStatus = { JIMLoginFailed: -1, JIMLoginNone: 0, JIMLogining: 1, JIMLogined: 2 } as const;

export const JIMConnectStatus = { JIMDisconnected: -1, JIMConnectNone: 0, JIMConnectting: 1, JIMConnected: 2 } as const;

/** What the chat tells its screens, as device events. */
export const JIMNotificationType = {
  RecentMessageDidChanged: '_RecentMessageDidChanged',
  MessageDidChanged: 'MessageDidChanged',
  GroupNameDidChanged: 'GroupNameDidChanged',
  GroupMemberDidChanged: 'GroupMemberDidChanged',
} as const;

declare module '#/framework/core/emitter' {
  interface Events {
    GroupNameDidChanged: [{ groupId: string; groupName: string }];
    GroupMemberDidChanged: [{ groupId: string; groupName: string }?];
    JIMLoginStatusChanged: [{ status: number }];
    JIMConnectStatusChanged: [];
    JIMUnreadApplyFriendChanged: [];
    JIMContactChanged: [{ status: string }?];
    /** The member whose picture has changed. */
    JIMPhotoChanged: [userId: string];
    CallStatusChange: [{ update: any; channelId: string }];
  }
}

export type MessageStatus = OneOf<typeof JIMMsgStatus>;

/** Commands of both directions. A sent packet names its own under `cmd`, a received one under `command`. */
export const Command = {
  /** The login, and the server's answer to it. */
  login: 1,
  message: 11,
  result: 12,
  heartbeat: 13,
  offlinePage: 19,
  offlineMessages: 20,
  receipt: 22,
  offlineIndex: 23,
  ownCopy: 24,
  /** The friends or their applications have changed or, with a `groupId`, that group's name or members. */
  changed: 27,
} as const;

/** The code with which the server has taken a message. */
export const accepted = 10000;
/** The code for a sign-in that has ended: the phone does not try again. */
export const signInEnded = 10008;

/** A group's id as it travels: a number, unless that loses digits. On the phone every id is a text. */
export const groupNumber = (id: string | number) => (String(Number(id)) === String(id) ? Number(id) : String(id));

/** A chat message: as it is sent, and with what the phone adds to keep it. */
export interface JIMMessage {
  /** The message's id, made by the sender and the same on every device. */
  msgId: string;
  from: string;
  /** A member, or a group's id. */
  to: string;
  /** The group of a group message. On the line the id is a number, unless that loses digits. */
  groupId?: string | number;
  chatType: number;
  msgType: number;
  content?: any;
  /** The server adds how sender and receiver are called now, and the sender's picture: `fromName`, `toName`, `fromPhoto`. */
  extras?: Record<string, any>;
  /** Milliseconds since 1970. */
  createTime: number;
  cmd?: number;
  /** The server's own number, for receipts and the offline pages. */
  id?: string;

  _id?: string;
  chatId?: string;
  outgoing?: boolean;
  msgStatus?: MessageStatus;
}

/** A new message, as its writer gives it. The file of a picture, film or recording lies at `extras.filePath` or `extras.uri`. */
export type NewMessage = Pick<JIMMessage, 'msgType'> & Partial<Pick<JIMMessage, 'msgId' | 'content' | 'extras'>>;

/** A new message that names its receiver: a friend or, by its `chatType`, a group. */
export type AddressedMessage = NewMessage & Pick<JIMMessage, 'to'> & Partial<Pick<JIMMessage, 'chatType'>>;

/** A chat: whom it is with, and what it is called. */
export interface ChatAddress {
  /** The id of the friend or the group. */
  chatId: string;
  chatName: string;
  /** One of `JIMChatType`. Without a type the chat is a friend's. */
  chatType?: number;
}

/** Whether a chat, or the chat of a message, is a group's. */
export const isGroup = ({ chatType }: { chatType?: number }) => chatType === JIMChatType.PublicChat;

export interface JIMPacket {
  command: number;
  data?: any;
  /** The message that a result is about. */
  msgId?: string;
  code?: number;
  /** The time that the server has given to the message, as all phones show it. */
  createTime?: number;
}
