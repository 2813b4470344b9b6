import { StyleSheet, View } from 'react-native';
import { MbText } from '#/framework/components';
import { Picture } from '#/framework/components/Picture';
import { page } from '#/framework/runtime/MbComponent';

/** Stands in every list without rows. */
export default page({
  look: { pageBackgroundColor: 'transparent' },

  render: () => (
    <View style={styles.content}>
      <View style={styles.picture}>
        <Picture source={require('#/app/resource/emptybg.png')} />
      </View>
      <MbText id="MbText_uKBTaL2c" style={styles.text}>
        暂无相关数据！~
      </MbText>
    </View>
  ),
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', marginTop: 20, paddingBottom: 24 },
  picture: { width: 211, height: 166 },
  text: { marginTop: 8, color: '#808080', fontSize: 14 },
});
