/*
 * Shows a single tall picture under a bar in the page's own background colour. The picture's
 * content is told to screen readers by a label, since its text can't be read out.
 */
import { StyleSheet, View } from 'react-native';
import { vipColor } from '#/app/colors';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { page } from '#/framework/runtime/page/MbComponent';

/** Anvor之家VIP: what members of each level enjoy, in one picture. */
export default page({
  look: { pageBackgroundColor: vipColor, statusBarStyle: 'light-content' },

  render: () => (
    <>
      <MbNavigationBar title="Anvor之家VIP" backgroundColor={vipColor} textColor="white" />
      <MbScrollView>
        <View role="img" accessibilityLabel="白银、黄金和白金会员的权益" style={styles.picture}>
          <Picture source={require('#/app/resource/kthyvip.png')} />
        </View>
      </MbScrollView>
    </>
  ),
});

/**
 * The ratio gives the picture its height from the width: 375 wide makes 1370 high, 750 makes 2740.
 * A new picture needs its own ratio here.
 */
const styles = StyleSheet.create({ picture: { aspectRatio: 375 / 1370 } });
