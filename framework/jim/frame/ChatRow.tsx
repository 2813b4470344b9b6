import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressArea } from '#/framework/components/button/PressArea';
import { TickMark } from '#/framework/components/choice/Tick';
import { MbBadge } from '#/framework/components/text/MbBadge';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { Words } from '#/framework/runtime/layout/Words';
import { Colors } from '#/framework/runtime/navigation/cm';

interface ChatRowProps extends Pick<ComponentProps<typeof JIMAvatar>, 'userId' | 'isGroupChat' | 'photo'> {
  /** Without a name the row shows the id. */
  name?: string | null;
  /** A time, at the right of the name. */
  time?: string;
  /** A text below the name, or what is drawn there. */
  below?: ReactNode;
  /** The number of unread messages. */
  unread?: number;
  /** Set in lists to choose from. An `isFixed` row is ticked for good. */
  isChosen?: boolean;
  isFixed?: boolean;
  onPress?: () => void;
  /** Buttons or a mark, at the right end. */
  children?: ReactNode;
}

/** Somebody in a list of the chat: a friend, a member, a group or the talk with them. */
export function ChatRow({ name, time, below, unread, isChosen, isFixed, onPress, children, ...face }: ChatRowProps) {
  const isChoice = isChosen !== undefined;
  const tickColor = isFixed ? '#aaa' : isChosen ? JIMConfig.ccHighlightedColor : undefined;
  return (
    <View style={styles.row}>
      <PressArea
        accessibilityRole={isChoice ? 'checkbox' : 'button'}
        aria-checked={isChosen}
        disabled={!onPress || isFixed}
        onPress={onPress}
        style={styles.press}
      >
        {isChoice && <TickMark isTicked={isChosen || !!isFixed} color={tickColor} />}
        <View>
          <JIMAvatar {...face} title={name} />
          {!!unread && <MbBadge value={unread} style={styles.unread} />}
        </View>
        <View style={styles.words}>
          <View style={styles.head}>
            <Words size="medium" numberOfLines={1} style={styles.name}>
              {name || face.userId}
            </Words>
            {!!time && (
              <Words size="small" quiet>
                {time}
              </Words>
            )}
          </View>
          {typeof below === 'string' && below ? (
            <Words quiet numberOfLines={1}>
              {below}
            </Words>
          ) : (
            below
          )}
        </View>
      </PressArea>
      {children}
    </View>
  );
}

/** The line between two rows. It begins below the names, also where each row has a box to tick. */
export const RowLine = ({ isChoice }: { isChoice?: boolean }) => (
  <View style={styles.ground}>
    <View style={[styles.line, isChoice && styles.behindTicks]} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', backgroundColor: 'white' },
  press: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 68,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  // The badge is held at its lower edge: with a larger font it grows upwards, away from the face.
  unread: { position: 'absolute', bottom: 32, right: -8 },
  words: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  ground: { backgroundColor: 'white' },
  line: { height: StyleSheet.hairlineWidth, marginLeft: 72, backgroundColor: Colors.lineColor },
  behindTicks: { marginLeft: 106 },
});
