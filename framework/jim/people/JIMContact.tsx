/*
 * Shows the address book below a head with the search, the friend requests and the groups.
 * `FriendList` loads and refreshes the friends itself; this screen supplies the head and a
 * `FriendRow` for each friend. The head keeps its own count of unread requests, read on mount and
 * again on events, and shows it as a badge on the entry for new friends.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/framework/components/button/Touchable';
import { MbBadge } from '#/framework/components/text/MbBadge';
import { RowLine } from '#/framework/jim/frame/ChatRow';
import { whenInChat } from '#/framework/jim/frame/chatTrouble';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { SearchEntry } from '#/framework/jim/frame/search';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import { FriendList } from '#/framework/jim/people/FriendList';
import { FriendRow } from '#/framework/jim/people/FriendRow';
import { searchFriends } from '#/framework/jim/people/searchFriends';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';

/** The member's friends, those who want to be, and his groups. */
export default page({
  render: () => (
    <JIMBaseScreen title="好友">
      <FriendList header={<Head />} item={(friend) => <FriendRow friend={friend} />} />
    </JIMBaseScreen>
  ),
});

function Head() {
  const applications = useUnreadApplications();
  return (
    <View style={styles.head}>
      <SearchEntry onPress={searchFriends} />
      <Entry title="新的朋友" icon="person-add" color="#efb841" screen="JIMNewFriends" count={applications} />
      <RowLine />
      <Entry title="群聊" icon="people" color={JIMConfig.ccHighlightedColor} screen="JIMGroupList" />
    </View>
  );
}

/** How many ask for the member's friendship since he has looked last. */
function useUnreadApplications() {
  const [count, setCount] = useState(0);
  const look = () => {
    // Without a login the count drops to 0 at once and the server is not asked, so no badge
    // outlasts the session.
    if (!JIMService.isLogined()) return setCount(0);
    // The answer comes to a callback. An unsuccessful one leaves the last count standing; a
    // successful one without a usable number, such as `undefined`, becomes NaN and then 0.
    JIMService.jimUser.getApplyFriendUnread(({ success, data }) => success && setCount(Number(data) || 0));
  };
  // `look` can be the effect itself because it returns undefined on both paths; React would take a
  // returned function for a cleanup.
  useEffect(look, []);
  // JIMNewFriends emits the first event once the requests are marked as read, which lets the badge
  // go. The second covers a login or logout while this screen stays mounted.
  useEvents(['JIMUnreadApplyFriendChanged', 'JIMLoginStatusChanged'], look);
  return count;
}

interface EntryProps {
  title: string;
  icon: string;
  color: string;
  screen: string;
  count?: number;
}

/**
 * The `!!` before the badge matters: a bare count of 0 would be handed to React Native as text
 * outside a text element, which it refuses.
 */
function Entry({ title, icon, color, screen, count }: EntryProps) {
  const own = usePage();
  return (
    <Touchable onPress={() => whenInChat(own, () => own.navigate(screen))} style={styles.entry}>
      <View style={[styles.icon, { backgroundColor: color }]}>
        <Icon5 type="ii" name={icon} size={24} color="white" />
      </View>
      <Words size="medium" style={styles.title}>
        {title}
      </Words>
      {!!count && <MbBadge value={count} />}
      <Icon5 systemIcon="arrowRight" size={15} color={JIMConfig.arrowColor} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: 'white' },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 68, paddingLeft: 16, paddingRight: 36 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 9 },
  title: { flex: 1 },
});
