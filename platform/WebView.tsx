import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { WebView as NativeWebView, type WebViewProps as NativeProps } from 'react-native-webview';

export interface WebViewHandle {
  goBack(): void;
  goForward(): void;
  reload(): void;
  stopLoading(): void;
  /** Sends a text to the page, which gets it as a `message` event. */
  postMessage(text: string): void;
  injectJavaScript(script: string): void;
}

export interface WebViewSource {
  uri?: string;
  headers?: Record<string, string>;
  html?: string;
}

interface PageEvent {
  nativeEvent: { url: string; title: string };
}

/** The phone's further options (`allowsFullscreenVideo`, `androidLayerType` …) pass through; a browser needs none. */
export interface WebViewProps extends Omit<NativeProps, 'source' | 'style' | PageEvents> {
  ref?: Ref<WebViewHandle>;
  source?: WebViewSource;
  style?: StyleProp<ViewStyle>;
  /** The page calls `window.ReactNativeWebView.postMessage(text)`. `url` is the sender's address. */
  onMessage?(event: { nativeEvent: { data: string; url: string } }): void;
  onLoadStart?(event: PageEvent): void;
  onLoadProgress?(event: { nativeEvent: { progress: number } }): void;
  onLoad?(event: PageEvent): void;
  /** Follows `onLoad`, and a failure as well. */
  onLoadEnd?(event: PageEvent): void;
  onError?(event: { nativeEvent: { description: string } }): void;
}

type PageEvents = 'onMessage' | 'onLoadStart' | 'onLoadProgress' | 'onLoad' | 'onLoadEnd' | 'onError';

export const WebView = (props: WebViewProps) => <NativeWebView {...(props as NativeProps)} />;
