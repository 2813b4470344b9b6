/*
 * Searches for members and marks those who are friends already. The text goes from the input
 * through `search` to `find`, which asks for the matches and then for the friendship with each;
 * the result lands in `people`, and a tap on a row opens a talk or the card of a possible friend.
 * `newest` tells a late answer from a current one, as both a new search and an emptied input
 * change it. While `people` is empty, the list's header offers other ways to friends.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Menu, MenuEntry } from '#/framework/components/box/Menu';
import { MbButton } from '#/framework/components/button/MbButton';
import { Touchable } from '#/framework/components/button/Touchable';
import { mobileNumber } from '#/framework/components/input/mobileNumber';
import { MbTextInput } from '#/framework/components/input/MbTextInput';
import { MbListView } from '#/framework/components/list/MbListView';
import { ChatRow, RowLine } from '#/framework/jim/frame/ChatRow';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { talkTo } from '#/framework/jim/frame/openTalk';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { JIMService } from '#/framework/jim/JIMService';
import type { JIMContactRecord } from '#/framework/jim/store/contacts';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { attend } from '#/framework/runtime/overlays/Alert5';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';
import { keyboard } from '#/platform/keyboard';

type Found = JIMContactRecord & { isMyFriend: boolean };

/** Finds members by their number or account. */
export default page({
  render: () => (
    <JIMBaseScreen title="添加好友">
      <Finder />
    </JIMBaseScreen>
  ),
});

function Finder() {
  const own = usePage();
  const [text, setText] = useState('');
  const [people, setPeople] = useState<Found[]>([]);
  // The mark of the latest search, or undefined once the input was emptied. A ref, because a
  // search must read the present value after its wait, not the one from the render it began in.
  const newest = useRef<object>(undefined);

  const search = async () => {
    const wanted = mobileNumber(text.trim());
    // Without usable text no request goes out, and the rows of the last search stay.
    if (!wanted) return;
    // Each `{}` is a new object, equal only to itself, so two searches for the same text still
    // have different marks.
    const turn = (newest.current = {});
    void keyboard.dismiss();
    const found = await own.whileBusy(() => find(wanted), '搜索中..');
    // When search A is followed by B and A's answer comes last, A's mark no longer matches:
    // neither its rows nor its notice of an empty result appear.
    if (turn !== newest.current) return;
    setPeople(found);
    if (!found.length) own.showHUD('搜索结果为空！', 'text', 1.5);
  };
  const type = (next: string) => {
    setText(next);
    if (next) return;
    // This outdates a search that is still under way. Its answer would otherwise fill the list
    // under an empty input.
    newest.current = undefined;
    setPeople([]);
  };

  return (
    <>
      <View style={styles.search}>
        <MbTextInput
          icon={{ type: 'ii', name: 'search', size: 18 }}
          placeholder="请输入手机号/账号"
          returnKeyType="search"
          value={text}
          onChangeText={type}
          onConfirm={() => attend(search)}
          style={styles.box}
        />
        {!!text && <MbButton type="clear" title="搜索" onPress={search} style={styles.button} />}
      </View>
      <MbListView
        data={people}
        childId="fuserid"
        showEmptyView={false}
        header={!people.length && <OtherWays />}
        showSeparatorLine
        separatorView={<RowLine />}
        item={(person) => <Row person={person} />}
      />
    </>
  );
}

/**
 * Asks once for the matches and then for all friendships at the same time. `Promise.all` keeps the
 * order of the matches, and an answer without data gives an empty list. A failure of `findUser`
 * itself rejects the whole search.
 */
async function find(text: string): Promise<Found[]> {
  const { data } = await JIMService.jimUser.findUser(text);
  // Only an exact `true` counts as friendship. A failed check counts as none, since a single
  // rejection would make `Promise.all` drop the other people too.
  const isFriend = ({ fuserid }: JIMContactRecord) =>
    JIMService.jimUser.checkIsFriend(fuserid).then((reply) => reply.data === true, () => false);
  return Promise.all((data ?? []).map(async (person: JIMContactRecord) => ({ ...person, isMyFriend: await isFriend(person) })));
}

function Row({ person: { fuserid, fusernameid, fuserPhoto: photo, isMyFriend } }: { person: Found }) {
  const own = usePage();
  // The card gets the name and picture found here along with the id, while a talk needs only id
  // and name.
  const open = () =>
    isMyFriend
      ? talkTo(fuserid, fusernameid)
      : own.navigate('JIMNewUserInfo', { userId: fuserid, userName: fusernameid, photo });
  return (
    <ChatRow userId={fuserid} name={fusernameid} photo={photo} below={fuserid} onPress={open}>
      {isMyFriend && (
        <Words size="small" quiet style={styles.state}>
          已添加
        </Words>
      )}
    </ChatRow>
  );
}

/** Ways to friends without a search: the member's own card, and a scan of theirs. */
function OtherWays() {
  const own = usePage();
  const [userId, userName] = [JIMConfig.userId(), JIMConfig.userName()];
  return (
    <>
      {userId && (
        <Touchable accessibilityLabel="我的二维码" onPress={() => own.navigate('JIMPrivateQRCode')} style={styles.own}>
          <Words quiet>{`我的账号：${userName}（${userId}）`}</Words>
          <Icon5 type="ii" name="qr-code-outline" size={20} color={JIMConfig.ccHighlightedColor} />
        </Touchable>
      )}
      <Menu listed>
        <MenuEntry title="扫一扫" onPress={() => own.navigate('JIMScan')}>
          扫码二维码名片
        </MenuEntry>
      </Menu>
    </>
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12, paddingVertical: 8, backgroundColor: 'white' },
  box: { flex: 1, minHeight: 44, borderRadius: 22, backgroundColor: '#f5f5f7' },
  button: { paddingHorizontal: 12 },
  own: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10, minHeight: 52 },
  state: { marginRight: 16 },
});
