/*
 * Lists the member's card above a menu with the settings. The card reads id and name from
 * `JIMConfig` while rendering and leads to the private details; a guest sees the menu alone.
 */
import { StyleSheet, View } from 'react-native';
import { Menu, MenuEntry } from '#/framework/components/box/Menu';
import { Touchable } from '#/framework/components/button/Touchable';
import { MbScrollView } from '#/framework/components/list/MbScrollView';
import { useIsGuest } from '#/framework/jim/frame/chatTrouble';
import { JIMAvatar } from '#/framework/jim/frame/JIMAvatar';
import { JIMBaseScreen } from '#/framework/jim/frame/JIMBaseScreen';
import { JIMConfig } from '#/framework/jim/JIMConfig';
import { Icon5 } from '#/framework/runtime/icons/Icon5';
import { Words } from '#/framework/runtime/layout/Words';
import { usePage } from '#/framework/runtime/page/holder';
import { page } from '#/framework/runtime/page/MbComponent';

/** The member's own card, and the way to the settings. */
export default page({
  // Written as a method because the menu entry navigates through `this`, the page. `Owner` is a
  // component of its own and gets the page from `usePage` instead.
  render() {
    return (
      <JIMBaseScreen title="我的">
        <MbScrollView>
          <Owner />
          <Menu listed>
            <MenuEntry title="设置" onPress={() => this.navigate('JIMSetting')} />
          </Menu>
        </MbScrollView>
      </JIMBaseScreen>
    );
  },
});

function Owner() {
  const own = usePage();
  // The return for a guest stands after both hooks, so their order is the same in every render,
  // also when a guest becomes a member.
  if (useIsGuest()) return null;
  const [userId, userName] = [JIMConfig.userId(), JIMConfig.userName()];
  return (
    <Touchable onPress={() => own.navigate('JIMPrivateInfo')} style={styles.owner}>
      <JIMAvatar userId={userId} title={userName} size={60} />
      <View style={styles.words}>
        <Words size="large" strong numberOfLines={1}>
          {userName}
        </Words>
        <Words quiet>{userId}</Words>
      </View>
      <Icon5 type="ii" name="qr-code" size={18} color="#666" />
      <Icon5 systemIcon="arrowRight" size={15} color={JIMConfig.arrowColor} />
    </Touchable>
  );
}

/**
 * `words` takes the width that the picture and the two icons leave, which pushes the icons to the
 * right edge and gives a long name a limit to be cut at. The picture of 60 in a row of at least
 * 108 has 24 above and below.
 */
const styles = StyleSheet.create({
  owner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 108,
    paddingHorizontal: 16,
    backgroundColor: 'white',
  },
  words: { flex: 1, gap: 4 },
});
