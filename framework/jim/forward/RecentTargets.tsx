/*
 * Shows a row of earlier forward targets, and tells the caller which one was tapped. The list is
 * read from `JIMStore` on mounting and again after each sign-in, then goes through `useTakers`,
 * which drops groups that have ended or been left.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Scroll } from '#/framework/components/list/Scroll';
import { useTakers } from '#/framework/jim/forward/useTakers';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { isGroup, type ChatAddress } from '#/framework/jim/packets';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { Words } from '#/framework/runtime/layout/Words';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';

interface RecentTargetsProps {
  title: string;
  onPress: (target: ChatAddress) => void;
}

/** The chats to which the member has passed something on lately. Before the first time nothing is shown. */
export function RecentTargets({ title, onPress }: RecentTargetsProps) {
  const [recent, setRecent] = useState<ChatAddress[]>([]);
  // `useTakers` gives undefined only for a missing list, and this one starts out empty.
  const targets = useTakers(recent)!;
  // The store may answer nothing, which counts as an empty list. The order is turned round, so
  // what the store names last stands first.
  const look = () =>
    void JIMStore.getRecentForwardUsers().then((known = []) =>
      setRecent(known.map(({ userId, userName, chatType }) => ({ chatId: userId, chatName: userName, chatType })).reverse()),
    );
  useEffect(look, []);
  useEvents([signInEvent], look);
  // Has to come after the hooks, which must run in every render. It also hides the title when
  // `useTakers` has left no target.
  if (!targets.length) return null;
  return (
    <View style={styles.block}>
      <Words strong style={styles.title}>
        {title}
      </Words>
      <Scroll horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.targets}>
        {targets.map((target) => (
          <View key={target.chatId} style={styles.target}>
            <JIMAvatar
              userId={target.chatId}
              title={target.chatName}
              isGroupChat={isGroup(target)}
              showTitle
              onPress={() => onPress(target)}
            />
          </View>
        ))}
      </Scroll>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingVertical: 12 },
  title: { paddingHorizontal: 16 },
  targets: { paddingHorizontal: 8 },
  target: { width: 68, alignItems: 'center', paddingHorizontal: 4 },
});
