import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '#/framework/components/Picture';
import { page } from '#/framework/runtime/MbComponent';

/** Stands in a cart without goods. */
export default page({
  look: { pageBackgroundColor: 'transparent' },

  render: () => (
    <View style={styles.content}>
      <View style={styles.picture}>
        <Picture source={require('#/app/resource/emptybg_shoppingCar.png')} ground="transparent" />
      </View>
      <Text style={styles.text}>购物车空空如也,快去逛逛吧~</Text>
    </View>
  ),
});

const styles = StyleSheet.create({
  content: { alignItems: 'center', marginTop: 20, paddingBottom: 24 },
  picture: { width: 211, height: 166 },
  text: { marginTop: 8, color: '#808080', fontSize: 14 },
});
