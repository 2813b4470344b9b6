/*
 * Decides which map screen to show. Without a map key for the platform there is only a notice;
 * otherwise a chat in the parameters leads to choosing a place, and its absence to viewing one.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { uriconfig } from '#/framework/core/config';
import { PlaceChoice } from '#/framework/jim/place/PlaceChoice';
import { SentPlace } from '#/framework/jim/place/SentPlace';
import { Words } from '#/framework/runtime/layout/Words';
import { alert } from '#/framework/runtime/overlays/Alert5';
import { page } from '#/framework/runtime/page/MbComponent';
import { device } from '#/platform/device';

/** Chooses a place for a chat, or shows the one that somebody has sent. */
export default page({
  look: { pageBackgroundColor: 'white' },

  render() {
    // Every platform other than iOS goes by the Android key.
    if (!(device.OS === 'ios' ? uriconfig.iOSMapAK : uriconfig.androidMapAK)) return <NoMap />;
    const { chatId } = this.getParams() ?? {};
    // Without a chatId the parameters have to describe the place itself, since SentPlace takes its
    // coordinates from them.
    return chatId ? <PlaceChoice page={this} /> : <SentPlace page={this} />;
  },
});

function NoMap() {
  // The alert comes once, on mounting; the text on the screen remains after it is dismissed.
  useEffect(() => alert('提示', 'BaiduMapSDK key未配置，请联系开发人员！'), []);
  return (
    <>
      <MbNavigationBar title="位置获取" />
      <Words quiet style={styles.missing}>
        百度地图SDK密匙未配置，请先申请密匙(iOS、Android），填入app.config相关字段！
      </Words>
    </>
  );
}

const styles = StyleSheet.create({ missing: { margin: 'auto', padding: 24, textAlign: 'center' } });
