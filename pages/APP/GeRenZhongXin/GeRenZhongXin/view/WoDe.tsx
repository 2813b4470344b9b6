import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { dangerColor, headGround } from '#/app/colors';
import { Icon5, MbAvatar, MbText, Touchable, Words } from '#/framework/components';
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
          <Words size="medium" style={styles.entry}>
            地址管理
          </Words>
          <Icon5 systemIcon="arrowRight" size={15} color="#c9cdd4" />
        </Touchable>
      </View>
      {UsUtils.lgToken && (
        <Touchable id="MbButton_cRyHii9F" style={[styles.card, styles.row, styles.logout]}>
          <Words size="medium" color={dangerColor}>
            退出登录
          </Words>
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
          <Words size="large" color="white" strong numberOfLines={2}>
            {userInfo?.fusername}
          </Words>
          <Words color="white">{userInfo?.fmbphone}</Words>
        </View>
      ) : (
        <MbText id="MbText_X01VZHp2" size="large" color="white" strong style={styles.member}>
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
  card: { marginHorizontal: 12, marginTop: 12, paddingHorizontal: 16, borderRadius: 12, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  entry: { flex: 1 },
  logout: { justifyContent: 'center' },
});
