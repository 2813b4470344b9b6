/*
 * Lays out a shop's business card, with a picture, the shop's name and a QR code, as one view that
 * can be captured whole. The navigation bar offers saving and sharing, which the handlers carry
 * out by the ids of the items. The page shares two things with them through the instance: the ref
 * of the paper view and the flag that the code has loaded.
 */
import { StyleSheet, View } from 'react-native';
import { accentColor, headGround } from '#/app/colors';
import { MbNavigationBar, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers, { codeOf, type BusinessCard } from '../func/DianPuMingPian';

/** 店铺名片: a picture that leads to a shop. */
export default page<BusinessCard>({
  handlers,

  render() {
    // The name in the state comes first; until one is there, the name handed over by the opening
    // page is shown. The default applies only to undefined, so an empty name in the state would
    // stay empty.
    const { name = this.getPushCustomData()?.Fname } = this.state;
    return (
      <>
        <MbNavigationBar
          title="店铺名片"
          rightItems={[
            { id: 'MbNavMenuItem_jZWsyfv2', title: '保存', icon: { type: 'qor', name: 'icon-tupian', size: 20 } },
            { id: 'MbNavMenuItem_jjoHxM4A', title: '分享', icon: { type: 'iconfont_dreva', name: 'icon-fenxiang', size: 20 } },
          ]}
        />
        <View style={styles.card}>
          <View ref={this.card} collapsable={false} style={styles.paper}>
            <View style={styles.shop}>
              <Picture captured source={require('#/app/resource/dpmp.png')} />
            </View>
            <View style={styles.foot}>
              <View style={styles.text}>
                <Words size="large" strong numberOfLines={3}>
                  {name}
                </Words>
                <Words size="small" quiet>
                  为千家万户带来健康好生活
                </Words>
                <Words size="small" color={accentColor} style={styles.invitation}>
                  加入我们，惠享更多精彩福利
                </Words>
              </View>
              <View style={styles.code}>
                <Picture
                  captured
                  source={codeOf(this)}
                  accessibilityLabel="店铺二维码"
                  missing={<Words quiet>店铺二维码</Words>}
                  onLoad={() => {
                    // A plain field on the page, not state: setting it draws nothing anew. It
                    // turns true only once the picture of the code has loaded, not when its source
                    // is merely known.
                    this.hasCode = true;
                  }}
                />
              </View>
            </View>
          </View>
        </View>
      </>
    );
  },
});

/**
 * The rounded corners sit on the outer card and the ref on the paper inside it, which is why the
 * captured picture keeps square corners. The paper needs its own white background for the same
 * reason.
 */
const styles = StyleSheet.create({
  card: { flex: 1, margin: 12, borderRadius: 12, overflow: 'hidden' },
  // The saved picture has square corners: round ones would be black in the album.
  paper: { flex: 1, backgroundColor: 'white' },
  shop: { flex: 1, ...headGround },
  foot: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  text: { flex: 1, alignItems: 'flex-start', gap: 8 },
  invitation: { paddingHorizontal: 8, paddingVertical: 4, borderWidth: 1, borderColor: accentColor, borderRadius: 4 },
  code: { width: 112, height: 112 },
});
