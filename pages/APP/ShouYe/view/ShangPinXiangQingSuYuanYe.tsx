/*
 * Shows a web page whose address comes with the push data.
 */
import { View } from 'react-native';
import { isWebAddress } from '#/framework/core/files/attachment';
import { globals } from '#/framework/core/globals';
import { MbWebView } from '#/framework/media/MbWebView';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';

export type Told = { url?: string | null };

/** Where goods come from, as their maker's own page tells it. */
export default page<PageWith<{ told: Told }>>({
  look: { pageBackgroundColor: 'white' },

  // There is no navigation bar here, so the padding keeps the page clear of the status bar.
  render() {
    // The url may be missing or null. Unless isWebAddress accepts it, the web view gets no source
    // at all.
    const { url } = this.getPushCustomData() ?? {};
    return (
      <View style={{ flex: 1, paddingTop: globals.systemInfo.statusBarHeight }}>
        <MbWebView
          source={isWebAddress(url) ? { uri: url } : undefined}
          allowsFullscreenVideo
          mediaPlaybackRequiresUserAction
          androidLayerType="none"
        />
      </View>
    );
  },
});
