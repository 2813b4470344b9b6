import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon5, MbAvatar, Touchable, Words } from '#/framework/components';
import { pictureUrl } from '#/framework/core/files/attachment';
import { UsUtils } from '#/framework/core/session';
import { usePage } from '#/framework/runtime/page/holder';
import { isSignedIn } from '#/pages/shared/member/member';
import { memberOf } from '../../func/WoDe';

/** Who is signed in, or the way there. */
export const Head = () => (
  <View style={[styles.head, { paddingTop: useSafeAreaInsets().top + 10 }]}>
    {isSignedIn() ? <Member /> : <Guest />}
    <Touchable accessibilityLabel="设置" push="MbPushData_grA04oUh" style={styles.settings}>
      <Icon5 type="iconfont_dreva" name="icon-shezhi1" size={22} color="white" />
    </Touchable>
  </View>
);

function Member() {
  // The phone knows the face before the server has answered.
  const { fusername, fuserphoto } = memberOf(usePage()) ?? UsUtils.userInfo ?? {};
  return (
    <>
      <Touchable id="MbColumn_LkDGo4kE" accessibilityLabel="更换头像" style={styles.face}>
        <MbAvatar source={pictureUrl(fuserphoto)} size={48} rounded />
      </Touchable>
      <Touchable id="MbColumn_Inkl4br7" accessibilityLabel={`${fusername ?? ''}，修改资料`} style={styles.name}>
        <Words size="large" color="white" strong numberOfLines={1}>
          {fusername}
        </Words>
      </Touchable>
    </>
  );
}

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

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 6, paddingBottom: 4 },
  face: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 26, backgroundColor: 'white' },
  noFace: { borderWidth: 2, borderColor: 'white', backgroundColor: 'transparent' },
  name: { flex: 1, minHeight: 52, justifyContent: 'center', paddingLeft: 12 },
  guest: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  settings: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
