/*
 * Offers what a chat can hold besides words, and sends it. Each entry's step gets the page and the
 * chat: pictures and films come back through a callback that turns them into messages, a call
 * first needs a channel and then a choice of its kind, and a place is left to another page.
 */
import { ActionSheet } from '#/framework/components/picker/ActionSheet';
import { uriconfig } from '#/framework/core/config';
import { guid } from '#/framework/core/values/guid';
import { ImageVideoPicker, type PickResult } from '#/framework/function/media/ImageVideoPicker';
import { JIMService } from '#/framework/jim/JIMService';
import { CallMessageType, JIMMsgType, type ChatAddress } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** Sends what is picked from now on. The phone takes a while to hand over a film: the chat may have been emptied by then. */
function sendPicked(chat: ChatAddress) {
  // Taken when the picker opens, not when it answers: asked only in the callback, it could not
  // tell that the chat was emptied in between.
  const isKept = JIMStore.stillKept(chat.chatId);
  return (picked: PickResult) => {
    if (!picked.success || !isKept()) return;
    for (const { uri, width, height, fileName, fileSize, type, duration } of picked.result) {
      // Whatever is not a video goes out as an image: 'video/mp4' gives VIDEO, 'image/png' gives
      // IMAGE.
      const msgType = type.startsWith('video/') ? JIMMsgType.VIDEO : JIMMsgType.IMAGE;
      const extras = { uri, width, height, fileName, fileSize, type, ...(duration && { duration }) };
      void JIMService.sendMessage({ msgType, extras }, chat);
    }
  };
}

const calls = [
  { text: '视频通话', msgType: JIMMsgType.VIDEOCALL, callStatus: CallMessageType.VideoCallTypeAsk },
  { text: '语音通话', msgType: JIMMsgType.AUDIOCALL, callStatus: CallMessageType.AudioCallTypeAsk },
];

/** Opens a channel, and invites the others into it. */
export async function offerCall(chat: ChatAddress) {
  const channelId = guid().replaceAll('-', '');
  // The choice appears only after this has succeeded. If it rejects, no sheet opens and nobody is
  // invited.
  await JIMService.jimCall.getRtcToken(channelId);
  ActionSheet.alert(null, null, calls.map(({ text, msgType, callStatus }) => ({
    text,
    // Both kinds carry the same channelId, so the invitation names the channel asked for above,
    // whichever is chosen.
    onPress: () => JIMService.sendMessage({ msgType, content: text, extras: { channelId, callStatus } }, chat),
  })));
}

interface Attachment {
  title: string;
  icon: string;
  add: (page: MbComponent, chat: ChatAddress) => unknown;
  isOffered?: () => boolean;
}

/** What can be put into a chat besides words. */
export const attachments: Attachment[] = [
  {
    title: '图片',
    icon: 'image',
    add: (_page, chat) => ImageVideoPicker.launchImageLibrary({ mediaType: 'photo' }, sendPicked(chat), 'photo_library'),
  },
  {
    title: '视频',
    icon: 'videocam',
    add: (_page, chat) => ImageVideoPicker.launchImageLibrary({ mediaType: 'video' }, sendPicked(chat), 'photo_library'),
  },
  {
    title: '拍摄',
    icon: 'camera',
    add: (_page, chat) => ImageVideoPicker.launchCamera({ mediaType: 'photo' }, sendPicked(chat)),
  },
  { title: '通话', icon: 'call', add: (_page, chat) => offerCall(chat), isOffered: () => !!uriconfig.agora },
  { title: '位置', icon: 'location-sharp', add: (page, chat) => page.navigate('JIMLocation', chat) },
];
