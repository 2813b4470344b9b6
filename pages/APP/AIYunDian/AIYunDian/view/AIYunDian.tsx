/*
 * Fills a white page with one web view of the 3D showroom, and has its handlers check for updates
 * on mounting.
 */
import { AppConfig } from '#/framework/core/config';
import { MbWebView } from '#/framework/media/MbWebView';
import { page } from '#/framework/runtime/page/MbComponent';
import handlers from '../func/AIYunDian';

/** AI云店: the 3D showroom, over the whole screen. */
export default page({
  handlers,
  look: { pageBackgroundColor: 'white' },
  // Media may start without a tap.
  render: () => (
    <MbWebView
      source={{ uri: `${AppConfig.serverHost_3d}?from=tv` }}
      allowsFullscreenVideo
      androidLayerType="hardware"
      mediaPlaybackRequiresUserAction={false}
    />
  ),
});
