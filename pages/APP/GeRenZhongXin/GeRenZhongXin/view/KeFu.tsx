/*
 * Opens the customer-service site in a web view and hides it behind a waiting picture until
 * iswebViewLoad in the state is true. The page starts without that value, so the cover is there
 * from the first draw.
 */
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar, Words } from '#/framework/components';
import { Picture } from '#/framework/components/picture/Picture';
import { MbWebView } from '#/framework/media/MbWebView';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers, { siteAddress, type Service } from '../func/KeFu';

/** 客服: the online-service site. What it asks of the app, the web view answers. */
export default page<Service>({
  handlers,
  look: { pageBackgroundColor: 'white' },

  // The web view is mounted all along and the cover merely lies over it. Drawing one or the other
  // instead would keep the site from loading while the cover is shown.
  render() {
    return (
      <>
        <MbNavigationBar title="Lumeta客服" />
        <View style={styles.site}>
          <MbWebView
            id="MbWebView_PL9BaHNT"
            source={{ uri: siteAddress() }}
            allowsFullscreenVideo
            mediaPlaybackRequiresUserAction
          />
          {!this.state.iswebViewLoad && (
            <View style={styles.cover}>
              <View style={styles.picture}>
                <Picture source={require('#/app/resource/kflj.png')} />
              </View>
              <Words quiet>Lumeta客服正在连接中</Words>
              <Words size="medium" strong>
                请等待...
              </Words>
            </View>
          )}
        </View>
      </>
    );
  },
});

/**
 * The cover fills the site's box, below the title bar, and needs its white ground to hide the
 * half-loaded site.
 */
const styles = StyleSheet.create({
  site: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', gap: 4, paddingTop: 96, backgroundColor: 'white' },
  picture: { width: '100%', aspectRatio: 375 / 211 },
});
