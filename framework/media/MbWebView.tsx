import { createRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { answerPage } from '#/framework/media/webViewBridge';
import { Control } from '#/framework/runtime/Control';
import { WebView, type WebViewHandle, type WebViewProps, type WebViewSource } from '#/platform/WebView';

interface MbWebViewProps extends Omit<WebViewProps, 'ref' | 'id' | 'style'> {
  style?: StyleProp<ViewStyle>;
}

/**
 * A web page within a page of the app. What it posts goes to the page's `onMessage`; where there is none, the app
 * answers what it can.
 */
export class MbWebView extends Control<MbWebViewProps, { source?: WebViewSource }> {
  state = { source: this.props.source };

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

  postMessage = (text: string) => {
    this.view.current?.postMessage(text);
  };

  private hasOwn(event: 'onMessage') {
    return !!this.props[event] || !!this.page?.hasHandler(`${event}_${this.props.id?.slice(-8)}`);
  }

  render() {
    return (
      <View style={[styles.frame, this.props.style]}>
        <WebView
          sharedCookiesEnabled
          thirdPartyCookiesEnabled
          mixedContentMode="always"
          androidLayerType="software"
          {...this.props}
          style={undefined}
          ref={this.view}
          source={this.state.source}
          onLoad={(event) => this.fire('onLoad', event)}
          onLoadEnd={(event) => this.fire('onLoadEnd', event)}
          onMessage={(event) => {
            if (this.hasOwn('onMessage')) this.fire('onMessage', event);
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
