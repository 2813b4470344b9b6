import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { t } from '#/framework/core/i18n';
import { MbWebView } from '#/framework/media/MbWebView';
import { page } from '#/framework/runtime/page/MbComponent';
import { explorerAddress, wantsNoBar } from '#/framework/screens/explorerAddress';

interface ExplorerParams {
  uri?: string;
  /** A title that takes the place of the web page's own. */
  title?: string;
  /** 'hide' leaves the whole screen to the page. */
  navibar?: string;
}

/** A web page in the app, under its own title. */
export default page({
  look: { pageBackgroundColor: 'white' },

  render() {
    return <Explorer {...(this.getParams() as ExplorerParams)} />;
  },
});

function Explorer({ uri, title, navibar }: ExplorerParams) {
  const [source] = useState(() => ({ uri: explorerAddress(uri) }));
  const [pageTitle, setPageTitle] = useState(t('WebExplorer_defaultTitle'));
  /** Undefined once the page is there. */
  const [progress, setProgress] = useState<number | undefined>(0);
  return (
    <>
      {!wantsNoBar(source.uri, navibar) && <MbNavigationBar title={title ?? pageTitle} />}
      <View style={styles.track}>
        {progress !== undefined && <View style={[styles.bar, { width: `${Math.max(progress, 0.1) * 100}%` }]} />}
      </View>
      <MbWebView
        source={source}
        onLoadProgress={({ nativeEvent }) => setProgress(nativeEvent.progress)}
        onLoad={({ nativeEvent }) => setPageTitle(nativeEvent.title || '加载中..')}
        onLoadEnd={({ nativeEvent }) => {
          setPageTitle(nativeEvent.title || '未知');
          setProgress(undefined);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // The progress bar lies over the page, so that nothing moves when it goes.
  track: { height: 2, marginBottom: -2, zIndex: 1 },
  bar: { height: 2, backgroundColor: '#009bdb' },
});
