import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbButton } from '#/framework/components/button/MbButton';
import type { MbSectionList } from '#/framework/components/list/MbSectionList';
import { UsUtils } from '#/framework/core/session';
import { whenInChat } from '#/framework/jim/frame/chatTrouble';
import { LetterList } from '#/framework/jim/frame/LetterList';
import { useEvents } from '#/framework/jim/frame/useEvents';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { byLetter } from '#/framework/jim/people/byLetter';
import type { JIMContactRecord } from '#/framework/jim/store/contacts';
import { JIMStore } from '#/framework/jim/store/JIMStore';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { usePage } from '#/framework/runtime/page/holder';

interface FriendListProps {
  /** Above the first letter. */
  header?: ReactNode;
  item: (friend: JIMContactRecord) => ReactNode;
}

/** The member's friends as an address book: first those that the phone knows of, then as the server has them. */
export function FriendList({ header, item }: FriendListProps) {
  const list = useRef<MbSectionList>(null);

  useEffect(() => {
    if (!UsUtils.lgToken) return;
    void JIMStore.knownContacts().then((friends) => {
      if (friends.length && !list.current?.getCount()) list.current?.postRefresh(byLetter(friends));
    });
  }, []);
  useEvents(['JIMContactChanged', signInEvent], () => void list.current?.onRefresh());

  return (
    <LetterList
      list={list}
      firstLoader
      childId="fuserid"
      groupField="letter"
      header={header}
      renderEmptyView={() => <NoFriends />}
      onFetch={(_page, show, fail) => {
        if (!UsUtils.lgToken) return show([]);
        void JIMStore.refreshContacts().then((friends) => show(byLetter(friends), friends.length + 1), fail);
      }}
      item={item}
    />
  );
}

function NoFriends() {
  const own = usePage();
  const add = () => whenInChat(own, () => own.navigate('JIMAddFriend'));
  return (
    <View style={styles.empty}>
      <Icon5 type="ii" name="people-outline" size={48} color={JIMConfig.ccNormalColor} />
      <Words quiet>还没有好友</Words>
      <MbButton type="outline" title="添加好友" onPress={add} style={styles.add} />
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { flexGrow: 1, minHeight: 240, alignItems: 'center', justifyContent: 'center', gap: 12 },
  add: { marginTop: 8, borderRadius: 22 },
});
