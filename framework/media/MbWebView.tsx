import { createRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { uriconfig } from '#/framework/core/config';
import { DefaultTheme } from '#/framework/core/DefaultTheme';
import { i18n, t } from '#/framework/core/i18n';
import { UsUtils } from '#/framework/core/session';
import { answerPage } from '#/framework/media/webViewBridge';
import { Control } from '#/framework/runtime/page/Control';
import { PagePlaceholder } from '#/framework/runtime/page/PagePlaceholder';
import { WebView, type WebViewHandle, type WebViewProps, type WebViewSource } from '#/platform/WebView';

interface FuncPage {
  /** A page of the project server, in place of `source`: the member is signed in there … */
  funcPath?: string;
  viewItemId?: string;
  /** … and these are further parameters of its address. */
  query?: string;
}

interface MbWebViewProps extends Omit<WebViewProps, 'ref' | 'id' | 'style'>, FuncPage {
  style?: StyleProp<ViewStyle>;
}

function sourceOf({ funcPath, viewItemId, query, source }: MbWebViewProps): WebViewSource | undefined {
  if (!funcPath) return source;
  const parts = [`pn=${uriconfig.projectName}`, viewItemId && `viewItemId=${viewItemId}`, `locale=${i18n.locale}`, query];
  return {
    uri: `${uriconfig.url}/${funcPath}?${parts.filter(Boolean).join('&')}`,
    headers: { credentials: 'include', Authorization: `Bearer ${UsUtils.lgToken}` },
  };
}

/**
 * A web page within a page of the app. What it posts goes to the page's `onMessage`; where there is none, the app
 * answers what it can.
 */
export class MbWebView extends Control<MbWebViewProps, { source?: WebViewSource }> {
  state = { source: sourceOf(this.props) };

  private view = createRef<WebViewHandle>();

  loadUrl(uri: string) {
    this.setState({ source: { uri } });
  }

  reload() {
    this.view.current?.reload();
  }

  goBack() {
    this.view.current?.goBack();
  }

  goForward() {
    this.view.current?.goForward();
  }

  stopLoading() {
    this.view.current?.stopLoading();
  }

  injectJavaScript(script: string) {
    this.view.current?.injectJavaScript(script);
  }

  postMessage = (text: string) => {
    this.view.current?.postMessage(text);
  };

  render() {
    return (
      <View style={[styles.frame, this.props.style]}>
        <WebView
          sharedCookiesEnabled
          thirdPartyCookiesEnabled
          mixedContentMode="always"
          androidLayerType="software"
          // The server's pages take their font sizes from it.
          injectedJavaScript={`document.documentElement.style.setProperty('--grown', '${DefaultTheme.grown(0)}px')`}
          renderError={() => (
            <View style={[StyleSheet.absoluteFill, { backgroundColor: DefaultTheme.pageBackgroundColor }]}>
              <PagePlaceholder failure={t('Page_dataQueryError')} retry={() => this.reload()} />
            </View>
          )}
          // The app has one window. As a script the link works each time, and a phone number still leads to the phone.
          onOpenWindow={({ nativeEvent }) => this.injectJavaScript(`location.assign(${JSON.stringify(nativeEvent.targetUrl)})`)}
          {...this.props}
          style={undefined}
          ref={this.view}
          source={this.state.source}
          onLoad={(event) => this.fire('onLoad', event)}
          onLoadEnd={(event) => this.fire('onLoadEnd', event)}
          onMessage={(event) => {
            if (this.handles('onMessage')) this.fire('onMessage', event);
            else void answerPage(event.nativeEvent, this.postMessage);
          }}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
});
