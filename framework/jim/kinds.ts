import { recordIn } from '#/framework/core/values/record';
import { CallMessageType, JIMMsgType, type ByKind, type CallStatus, type JIMMessage } from '#/framework/jim/packets';

const {
  TEXT, IMAGE, VOICE, VIDEO, MUSIC, NEWS, LOCATION, DOCUMENT, LOCAL_LINK, SCHEDULE, VIDEOCALL, AUDIOCALL, STATUSUPDATE, WEBPAGE,
} = JIMMsgType;

/** The files that messages bring: what a notification calls them, and how their names end. */
export const fileKinds: ByKind<{ text: string; ending: string }> = {
  [IMAGE]: { text: '一张图片', ending: 'jpg' },
  [VOICE]: { text: '一条语音', ending: 'mp4' },
  [VIDEO]: { text: '一条视频', ending: 'mp4' },
  [MUSIC]: { text: '一条音乐', ending: 'mp3' },
  [TEXT]: null, [NEWS]: null, [LOCATION]: null, [DOCUMENT]: null, [LOCAL_LINK]: null, [SCHEDULE]: null, [VIDEOCALL]: null,
  [AUDIOCALL]: null, [STATUSUPDATE]: null, [WEBPAGE]: null,
};

interface Preview {
  /** Picks the part of a message that lists and notifications show. Without this function that is the content. */
  gist?: (message: Pick<JIMMessage, 'content' | 'extras'>) => unknown;
  /** Makes a line for lists of that part. */
  line: (gist: unknown) => string;
}

/** What lists and notifications say of a message. Null: its content. */
export const previews: ByKind<Preview> = {
  [IMAGE]: { line: () => '[图片]' },
  [VIDEO]: { line: () => '[视频]' },
  [VOICE]: { gist: ({ extras }) => extras?.duration, line: (seconds) => `[语音]${seconds}"` },
  [LOCATION]: { gist: ({ extras }) => extras?.name, line: (place) => `[位置]${place}` },
  [WEBPAGE]: { gist: ({ content }) => titleOf(content), line: (title) => `[网页]${title}` },
  [TEXT]: null, [MUSIC]: null, [NEWS]: null, [DOCUMENT]: null, [LOCAL_LINK]: null, [SCHEDULE]: null, [VIDEOCALL]: null,
  [AUDIOCALL]: null, [STATUSUPDATE]: null,
};

/** The title of a shared page, which arrives as a record or as its text. */
function titleOf(page: any) {
  const record = recordIn(page);
  return (record ? record.title : page) || '未知';
}

/** What members can do with a message besides deleting it. A `note` goes along when it is forwarded. Null: forward it. */
export const uses: ByKind<('copy' | 'forward' | 'note')[]> = {
  [TEXT]: ['copy', 'forward'],
  [VOICE]: [],
  [WEBPAGE]: ['forward', 'note'],
  [IMAGE]: null, [VIDEO]: null, [MUSIC]: null, [NEWS]: null, [LOCATION]: null, [DOCUMENT]: null, [LOCAL_LINK]: null,
  [SCHEDULE]: null, [VIDEOCALL]: null, [AUDIOCALL]: null, [STATUSUPDATE]: null,
};

/** What a call says, by how it stands. */
export const callTexts: Record<CallStatus, string> = {
  [CallMessageType.AudioCallTypeAsk]: '发起语音通话',
  [CallMessageType.AudioCallTypeRefuse]: '已拒绝语音通话',
  [CallMessageType.AudioCallTypeStart]: '已开始语音通话',
  [CallMessageType.AudioCallTypeEnd]: '已结束语音通话',
  [CallMessageType.AudioCallTypeTimeout]: '语音通话超时未接通',
  [CallMessageType.VideoCallTypeAsk]: '发起视频通话',
  [CallMessageType.VideoCallTypeRefuse]: '已拒绝视频通话',
  [CallMessageType.VideoCallTypeStart]: '已开始视频通话',
  [CallMessageType.VideoCallTypeEnd]: '已结束视频通话',
  [CallMessageType.VideoCallTypeTimeout]: '视频通话超时未接通',
};

/**
 * The words for a call whose status has changed. The other side sends them, and they stand in the bubble of whoever has
 * called: only the texts above and a length such as "02:13" are taken over.
 */
export const newCallText = (content: string, callStatus: CallStatus): string | undefined =>
  Object.values(callTexts).includes(content) || /^\d+(:\d\d){1,2}$/.test(content) ? content : callTexts[callStatus];

/** The screens in which calls are taken. */
export const callScreens: ByKind<string> = {
  [VIDEOCALL]: 'JoinChannelVideo',
  [AUDIOCALL]: 'JoinChannelAudio',
  [TEXT]: null, [IMAGE]: null, [VOICE]: null, [VIDEO]: null, [MUSIC]: null, [NEWS]: null, [LOCATION]: null, [DOCUMENT]: null,
  [LOCAL_LINK]: null, [SCHEDULE]: null, [STATUSUPDATE]: null, [WEBPAGE]: null,
};

/** The condition for stored messages that have an entry in such a table. */
export const ofKinds = (table: ByKind<unknown>) => ({
  $or: Object.values(JIMMsgType).filter((kind) => table[kind]).map((msgType) => ({ msgType })),
});
