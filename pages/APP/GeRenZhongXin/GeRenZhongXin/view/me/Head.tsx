/*
 * Draws the top of the page about the member: his face, name and level when signed in, or an
 * invitation to sign in otherwise, beside links to his rights and the settings. The choice between
 * Member and Guest is made by isSignedIn at each render. The two links name their push nodes
 * directly, while the face, the name and the guest's row carry ids without a callback here. The
 * top padding adds 10 to the safe area, so an inset of 47 gives 57.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon5, MbAvatar, Touchable, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { pictureUrl } from '#/framework/core/files/attachment';
import { usePage } from '#/framework/runtime/page/holder';
import { isSignedIn } from '#/pages/shared/member/member';
import { knownMember } from '../../func/WoDe';

/** Shows who is signed in. A guest finds the way to the sign-in here. */
export const Head = () => (
  <View style={[styles.head, { paddingTop: useSafeAreaInsets().top + 10 }]}>
    {isSignedIn() ? <Member /> : <Guest />}
    <View style={styles.ways}>
      <Touchable push="MbPushData_HEuNylfT" style={styles.rights}>
        <Icon5 type="iconfont_dreva" name="icon-dagou" size={20} color="white" />
        <Words size="small" color="white">
          查看权益
        </Words>
      </Touchable>
      <Touchable accessibilityLabel="设置" push="MbPushData_grA04oUh" style={styles.settings}>
        <Icon5 type="iconfont_dreva" name="icon-shezhi1" size={22} color="white" />
      </Touchable>
    </View>
  </View>
);

/**
 * Rendered only when isSignedIn holds. Face and name are separate touch targets, one for changing
 * the picture and one for editing the profile.
 */
function Member() {
  // The result is destructured without a fallback, so knownMember has to return an object even
  // before the record has loaded.
  const { fusername, fuserphoto, Flevel_A6, Fimg1_VW, sql_effectiveTime } = knownMember(usePage());
  // One condition governs both the level's picture and the expiry date. A level of '2' shows them;
  // '0', null and undefined do not, since they become 0 or NaN.
  const hasLevel = Number(Flevel_A6) > 0;
  return (
    <View style={styles.member}>
      <Touchable id="MbColumn_LkDGo4kE" accessibilityLabel="更换头像" style={styles.face}>
        <MbAvatar source={pictureUrl(fuserphoto)} size={48} rounded />
      </Touchable>
      <Touchable id="MbColumn_Inkl4br7" accessibilityLabel={`${fusername ?? ''}，修改资料`} style={styles.name}>
        <View style={styles.line}>
          <Words size="large" color="white" strong numberOfLines={1} style={styles.shrinking}>
            {fusername}
          </Words>
          {hasLevel && (
            <View style={styles.card}>
              <Picture source={pictureUrl(Fimg1_VW)} resizeMode="contain" ground="transparent" />
            </View>
          )}
        </View>
        {hasLevel && (
          <Words size="small" color="white">
            有效期到：{sql_effectiveTime}
          </Words>
        )}
      </Touchable>
    </View>
  );
}

/**
 * noFace has to come after face in the style array, because the later entry replaces the white
 * background with a transparent one.
 */
const Guest = () => (
  <Touchable id="MbGridRow_X01VZHp2" style={styles.guest}>
    <View style={[styles.face, styles.noFace]}>
      <Icon5 type="qor" name="icon-wode21" size={26} color="white" />
    </View>
    <Words size="medium" color="white" strong>
      登录/注册 &gt;
    </Words>
  </Touchable>
);

/**
 * The avatar of 48 sits in a white circle of 52, which leaves a ring of 2 around it; the guest's
 * border of 2 draws the same ring. The name's minimum height of 52 matches the circle. The member
 * block grows to push the links to the right, and flex-end keeps them there when they wrap.
 */
const styles = StyleSheet.create({
  // Where a long name or large letters leave no room for the links, they move below it.
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', paddingLeft: 16, paddingRight: 6, paddingBottom: 4 },
  face: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 26, backgroundColor: 'white' },
  noFace: { borderWidth: 2, borderColor: 'white', backgroundColor: 'transparent' },
  member: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 1 },
  name: { flexGrow: 1, flexShrink: 1, minHeight: 52, justifyContent: 'center', paddingLeft: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinking: { flexShrink: 1 },
  card: { width: 56, height: 16 },
  ways: { flexDirection: 'row' },
  rights: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingLeft: 6 },
  guest: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  settings: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
