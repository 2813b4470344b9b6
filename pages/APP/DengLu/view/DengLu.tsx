import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MbImage, MbTabs } from '#/framework/components';
import { gradientStyle } from '#/framework/runtime/boxStyle';
import { page } from '#/framework/runtime/MbComponent';
import handlers from '../func/DengLu';

/** 登录 */
export default page({
  handlers,
  look: { statusBarStyle: 'light-content' },

  render: () => (
    <>
      <Head />
      <View style={styles.panel}>
        <MbTabs
          id="MbTabs_Wfh1JGTs"
          swipeEnabled
          tintColor="#8D00C4"
          tabs={[
            { id: 'MbTabsItem_TB7SPi4C', title: '密码登录', page: 'MiMaDengLu' },
            { id: 'MbTabsItem_eelNwme8', title: '短信登录', page: 'DuanXinDengLu' },
          ]}
        />
      </View>
    </>
  ),
});

function Head() {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.head, { paddingTop: top }]}>
      <MbImage id="MbImage_OWftxZ8n" source={require('#/app/resource/dltbbj.png')} resizeMode="cover" style={styles.picture} />
      <View style={styles.brand}>
        <MbImage source={require('#/app/resource/mark.png')} resizeMode="contain" style={styles.mark} />
        <View>
          <Text allowFontScaling={false} style={styles.name}>
            康源商城
          </Text>
          <Text allowFontScaling={false} style={styles.greeting}>
            健康好物，安心之选
          </Text>
        </View>
      </View>
    </View>
  );
}

const radius = 16;

const styles = StyleSheet.create({
  /** Gives way to the keyboard, so that the button stays in sight. */
  head: {
    flexBasis: 236,
    flexShrink: 1000,
    justifyContent: 'center',
    overflow: 'hidden',
    ...gradientStyle({ colors: ['#7948ea', '#ac33c1'], useAngle: true, angle: 135 }),
  },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  brand: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingLeft: 16, paddingBottom: radius },
  mark: { width: 84, height: 84 },
  name: { color: 'white', fontSize: 26, lineHeight: 36, fontWeight: 'bold', letterSpacing: 2 },
  greeting: { color: '#fffc', fontSize: 14, lineHeight: 20, letterSpacing: 1 },
  panel: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 400,
    marginTop: -radius,
    borderTopLeftRadius: radius,
    borderTopRightRadius: radius,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
});
