/*
 * Draws what a message says by looking up its type in a table of drawing functions, with the text
 * drawing for the rest. A second table over the same types holds the grounds. The content here and
 * the arrow that the chat's cell draws take their colour from it through one function, so they
 * match. Calls, voices and texts stand in a bubble, places, documents and pages in a card, and
 * pictures and films in a plain frame. Nothing here answers a tap, as that is left to whatever
 * shows the content.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MissingPicture } from '#/framework/components/picture/MissingPicture';
import { Picture } from '#/framework/components/picture/Picture';
import { isServedBy } from '#/framework/core/servers';
import { recordIn } from '#/framework/core/values/record';
import { shownSize } from '#/framework/jim/cell/measures';
import { PlaceMap } from '#/framework/jim/cell/PlaceMap';
import { hasFile } from '#/framework/jim/cell/signs';
import { VoiceContent } from '#/framework/jim/cell/VoiceContent';
import { JIMFileHelper } from '#/framework/jim/files/JIMFileHelper';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { CallMessageType, JIMMsgType, type ByKind, type JIMMessage } from '#/framework/jim/packets';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { files } from '#/platform/files';

const {
  TEXT, IMAGE, VOICE, VIDEO, MUSIC, NEWS, LOCATION, DOCUMENT, LOCAL_LINK, SCHEDULE, VIDEOCALL, AUDIOCALL, STATUSUPDATE, WEBPAGE,
} = JIMMsgType;

/** What a message says, in its bubble: in the chat, or wherever it is shown again. */
export function MessageContent({ message }: { message: JIMMessage }) {
  // A type that the table lacks gives undefined, which `??` treats like a null entry, so an
  // unknown message still shows its content as text.
  const draw = drawings[message.msgType] ?? drawings[TEXT]!;
  // Some drawings take their extras apart in the parameter list, which would throw on undefined.
  // The empty record lets each fall back on its own defaults.
  return draw(message, message.extras ?? {});
}

/** The ground of a message. Pictures and films have none, cards are white on both sides. Null: a bubble in its side's colour. */
const grounds: ByKind<'none' | 'white'> = {
  [IMAGE]: 'none',
  [VIDEO]: 'none',
  [LOCATION]: 'white',
  [WEBPAGE]: 'white',
  [TEXT]: null, [VOICE]: null, [MUSIC]: null, [NEWS]: null, [DOCUMENT]: null, [LOCAL_LINK]: null, [SCHEDULE]: null,
  [VIDEOCALL]: null, [AUDIOCALL]: null, [STATUSUPDATE]: null,
};

/**
 * An unknown type has no ground here and so counts as a bubble, which agrees with its being drawn
 * as a text.
 */
export const isSight = ({ msgType }: JIMMessage) => grounds[msgType] === 'none';

/**
 * An outgoing text gets the right side's colour, but an outgoing place gets the left one's, as if
 * it had been received.
 */
export const bubbleColour = ({ outgoing, msgType }: JIMMessage) =>
  outgoing && grounds[msgType] !== 'white' ? JIMConfig.chatBadgeBackColorRight : JIMConfig.chatBadgeBackColorLeft;

/**
 * Gives only the padding and the colour. The arrow, the taps and the long press belong to the
 * component of the same name in the chat's cell.
 */
const Bubble = ({ of: message, children }: { of: JIMMessage; children: ReactNode }) => (
  <View style={[styles.bubble, { backgroundColor: bubbleColour(message) }]}>{children}</View>
);

type Draw = (message: JIMMessage, extras: Record<string, any>) => ReactNode;

/** How a message looks. Null: like a text. */
const drawings: ByKind<Draw> = {
  // Types without a drawing end here too. When their content is empty, the reader gets a sentence
  // saying that the message can't be shown yet, instead of an empty bubble.
  [TEXT]: (message) => (
    <Bubble of={message}>
      <Words size="medium" style={JIMConfig.chatTitleStyle}>
        {message.content || '暂不支持显示这条消息'}
      </Words>
    </Bubble>
  ),

  // The size comes from the extras and not from the file, so the frame has its measures before the
  // picture is there. Until then there is no source, and the placeholder fills it.
  [IMAGE]: (message, extras) => (
    <View style={[styles.sight, shownSize(extras)]}>
      <Picture
        accessibilityLabel="图片"
        source={hasFile(message) ? files.url(pathOf(message)) : undefined}
        missing={<MissingPicture />}
      />
    </View>
  ),

  // No frame of the film is loaded: a play sign on a dark ground stands for it, whether or not its
  // file has come.
  [VIDEO]: (_message, extras) => (
    <View accessibilityLabel="视频" style={[styles.sight, styles.film, shownSize(extras)]}>
      <Icon5 type="ii" name="play-circle-outline" size={36} color="white" />
    </View>
  ),

  // A voice message without a duration counts as 0 seconds.
  [VOICE]: (message, { duration }) => (
    <Bubble of={message}>
      <VoiceContent msgId={message.msgId} seconds={duration || 0} isMirrored={!!message.outgoing} />
    </Bubble>
  ),

  [LOCATION]: (message, { name, address }) => (
    <View style={[styles.card, { backgroundColor: bubbleColour(message) }]}>
      <View style={styles.place}>
        <Words size="medium" numberOfLines={1}>
          {name || '位置'}
        </Words>
        {!!address && (
          <Words size="small" quiet numberOfLines={1}>
            {address}
          </Words>
        )}
      </View>
      <PlaceMap />
    </View>
  ),

  // The first of the three that isn't empty names the document. With an empty `content` and the
  // `fileName` "plan.pdf", the card says "plan.pdf".
  [DOCUMENT]: (message, { content, fileName }) => (
    <View style={[styles.card, styles.page, { backgroundColor: bubbleColour(message) }]}>
      <View style={styles.words}>
        <Words size="medium">文件</Words>
        <Words size="small" quiet numberOfLines={2}>
          {content || fileName || message.content}
        </Words>
      </View>
      <Icon5 type="ii" name="document-text" size={34} color={JIMConfig.ccHighlightedColor} />
    </View>
  ),

  [WEBPAGE]: (message) => {
    // The content should be a record written as text. If none is found in it, the whole content
    // becomes the title, and the missing description leaves only the label 网页 in the second line.
    const page = recordIn(message.content) ?? { title: message.content };
    return (
      <View style={[styles.card, styles.page, { backgroundColor: bubbleColour(message) }]}>
        <View style={styles.thumb}>
          <Picture
            source={isOwnPicture(page.thumbImageUrl) ? page.thumbImageUrl : undefined}
            missing={<Icon5 type="ii" name="link" size={24} color="#aaa" />}
          />
        </View>
        <View style={styles.words}>
          <Words numberOfLines={2}>{page.title || '未知'}</Words>
          <Words size="small" quiet numberOfLines={2}>
            [网页]{page.description}
          </Words>
        </View>
      </View>
    );
  },

  [VIDEOCALL]: (message, extras) => call(message, extras, 'videocam-outline'),
  [AUDIOCALL]: (message, extras) => call(message, extras, 'call-outline'),
  [MUSIC]: null, [NEWS]: null, [LOCAL_LINK]: null, [SCHEDULE]: null, [STATUSUPDATE]: null,
};

/**
 * Whether a message may show what lies there. Only our own servers are asked: any other would learn where the reader is. What
 * they give for download may be a drawing, and a small one can keep a phone busy for good. A sign-in can lead there as well.
 */
const isOwnPicture = (address: string) => isServedBy(address) && !/%|download|login/.test(new URL(address).pathname);

/**
 * A message that carries no chat id yet has its file looked up under its receiver.
 */
const pathOf = ({ chatId, to, extras }: JIMMessage) => JIMFileHelper.getChatFilePath(chatId ?? to, extras?.fileName);

const refusals: unknown[] = [CallMessageType.VideoCallTypeRefuse, CallMessageType.AudioCallTypeRefuse];

/** A call: its icon stands on the side of whoever has called. */
function call(message: JIMMessage, { callStatus, callCloseUser }: Record<string, any>, icon: string) {
  // The content doesn't say who refused, so 对方 (the other side) goes before it unless the member
  // himself closed the call. Both conditions are needed: a call that ended in another way shows
  // its content alone.
  const hasOtherRefused = refusals.includes(callStatus) && callCloseUser !== JIMConfig.userId();
  return (
    <Bubble of={message}>
      <View style={[styles.call, message.outgoing && styles.mirrored]}>
        <Icon5 type="ii" name={icon} size={20} color="#222" />
        <Words size="medium" style={styles.shrinking}>
          {hasOtherRefused && '对方'}
          {message.content}
        </Words>
      </View>
    </Bubble>
  );
}

/**
 * The maximum width keeps a 240 wide card or a large picture inside a narrow row, and the hidden
 * overflow cuts what is inside to the round corners.
 */
const styles = StyleSheet.create({
  bubble: { paddingVertical: 9, paddingHorizontal: 12, borderRadius: 10 },
  sight: { maxWidth: '100%', overflow: 'hidden', borderRadius: 10 },
  film: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#3a3f4a' },
  card: { width: 240, maxWidth: '100%', overflow: 'hidden', borderRadius: 10 },
  place: { gap: 2, paddingVertical: 10, paddingHorizontal: 12 },
  page: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10 },
  thumb: { width: 60, height: 60, overflow: 'hidden', borderRadius: 6 },
  words: { flex: 1, gap: 2 },
  call: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  mirrored: { flexDirection: 'row-reverse' },
  shrinking: { flexShrink: 1 },
});
