import { StyleSheet, View } from 'react-native';
import { inkColor } from '#/app/colors';
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbText } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers from '../func/ZhuCeChengGong';

/** 注册完成 */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white' },
  pushes: { MbPushData_cerkicUh: { page: 'DengLu', navigationType: 'replace' } },

  render: () => (
    <>
      <MbNavigationBar id="MbNavigationBar_TqI4PRTS" title="注册完成" />
      <View style={styles.content}>
        <View style={styles.picture}>
          <Picture source={require('#/app/resource/zccg.png')} resizeMode="contain" />
        </View>
        <MbText id="MbText_lMMZCu8D" size="large" color={inkColor} strong style={styles.heading}>
          注册完成
        </MbText>
        <MbText id="MbText_O2Pvx8TK" size="normal" quiet style={styles.greeting} />
        <MainButton id="MbButton_X7ThSbjG" title="前往登录" style={styles.button} />
      </View>
    </>
  ),
});

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', paddingHorizontal: 28 },
  picture: { flexShrink: 1, width: '100%', aspectRatio: 375 / 272, marginTop: 32 },
  heading: { marginTop: 24 },
  greeting: { minHeight: 48, marginTop: 12, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 32 },
});
