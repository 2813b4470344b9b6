import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { headGround } from '#/app/colors';
import { Icon5, MbAvatar, MbText, Touchable } from '#/framework/components';
import { pictureUrl } from '#/framework/core/files/attachment';
import { UsUtils } from '#/framework/core/session';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers from '../func/WoDe';

/** 我的: who is signed in, and what there is for members so far. */
export default page({
  handlers,
  look: { pageBackgroundColor: '#f5f5f7', statusBarStyle: 'light-content' },
  pushes: { MbPushData_D4idL85V: { page: 'WoDeDiZhi' } },

  render: () => (
    <>
      <Head />
      <View style={styles.card}>
        <Touchable id="MbGridRow_mEEb3GGM" push="MbPushData_D4idL85V" style={styles.row}>
          <Icon5 type="ii" name="location-outline" size={20} />
          <MbText style={styles.entry}>地址管理</MbText>
          <Icon5 systemIcon="arrowRight" size={15} color="#c9cdd4" />
        </Touchable>
      </View>
      {UsUtils.lgToken && (
        <Touchable id="MbButton_cRyHii9F" style={[styles.card, styles.row, styles.logout]}>
          <MbText style={styles.logoutText}>退出登录</MbText>
        </Touchable>
      )}
    </>
  ),
});

function Head() {
  const { top } = useSafeAreaInsets();
  const { userInfo, lgToken } = UsUtils;
  return (
    <View style={[styles.head, { paddingTop: top + 24 }]}>
      <MbAvatar source={userInfo?.fuserphoto && pictureUrl(userInfo.fuserphoto)} size={56} rounded />
      {lgToken ? (
        <View style={styles.member}>
          <MbText numberOfLines={1} style={styles.name}>
            {userInfo?.fusername}
          </MbText>
          <MbText style={styles.phone}>{userInfo?.fmbphone}</MbText>
        </View>
      ) : (
        <MbText id="MbText_X01VZHp2" style={[styles.member, styles.name]}>
          登录/注册 &gt;
        </MbText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingBottom: 32,
    ...headGround,
  },
  member: { flex: 1, gap: 4, paddingVertical: 8 },
  name: { color: 'white', fontSize: 18, fontWeight: 'bold' },
  phone: { color: '#fffc', fontSize: 14 },
  card: { marginHorizontal: 12, marginTop: 12, paddingHorizontal: 16, borderRadius: 12, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  entry: { flex: 1, color: '#222', fontSize: 15 },
  logout: { justifyContent: 'center' },
  logoutText: { color: '#F5222D', fontSize: 15 },
});
