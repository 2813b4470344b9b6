import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import type * as phone from './WebView';

/** Lets a page post to the app, as in the phone's web view. Pages of other sites are closed to us: they post to their parent. */
const bridge = 'window.ReactNativeWebView = { postMessage: (text) => parent.postMessage(String(text), "*") };';

/** Lets the app run scripts in a page that is shut off from it. */
const listener = `addEventListener('message', ({ source, data }) => {
  if (source === parent && data && data.script) (0, eval)(data.script);
});`;

/** HTML texts come from anywhere: without "allow-same-origin" their scripts reach nothing of the app. */
const shutOff = 'allow-scripts allow-forms allow-popups';
/** As in the phone's web view, a page cannot put itself in the place of the app. */
const foreign = `${shutOff} allow-same-origin allow-modals allow-downloads allow-popups-to-escape-sandbox`;

/** Only web addresses open: "javascript:" would run as part of the app. */
function webAddress(uri?: string) {
  const url = uri && URL.canParse(uri, location.href) ? new URL(uri, location.href) : undefined;
  return url && /^https?:$/.test(url.protocol) ? url : undefined;
}

const isSame = (one?: phone.WebViewSource, other?: phone.WebViewSource) =>
  one?.uri === other?.uri && one?.html === other?.html;

interface Visits {
  pages: phone.WebViewSource[];
  index: number;
  /** Each page that the app opens gets a frame of its own, which the browser's history does not count. */
  count: number;
  page: phone.WebViewSource;
}

/** Adds a page to those visited, in place of all that lay ahead. */
const add = ({ pages, index, ...rest }: Visits, page: phone.WebViewSource): Visits => ({
  ...rest,
  pages: [...pages.slice(0, index + 1), page],
  index: index + 1,
});
const open = (visits: Visits, page: phone.WebViewSource): Visits => ({
  ...add(visits, page),
  page,
  count: visits.count + 1,
});

/** The window of a frame whose page is the app's own: others are closed to us. */
function openWindow(frame: HTMLIFrameElement | null) {
  try {
    return frame?.contentWindow?.location.href ? (frame.contentWindow as Window & typeof globalThis) : undefined;
  } catch {
    return undefined;
  }
}

/** A frame sends no headers, so the page is fetched with them and written into it. */
async function loadWithHeaders(frame: HTMLIFrameElement, { uri, headers }: phone.WebViewSource) {
  const response = await fetch(uri!, { headers });
  const html = await response.text();
  const page = openWindow(frame);
  if (!page) return;
  page.document.open();
  page.history.replaceState(null, '', response.url);
  page.eval(bridge);
  page.document.write(html);
  page.document.close();
}

export const WebView: typeof phone.WebView = ({ ref, source, style, injectedJavaScript, renderError, ...on }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  /** The address from which the last message came. */
  const sender = useRef('');
  /** How often the present frame has loaded. Each time after the first, the user has followed a link. */
  const loads = useRef(0);
  const [given, setGiven] = useState(source);
  const [visits, setVisits] = useState<Visits>({ pages: [], index: -1, count: 0, page: {} });
  /** Why the page with this count did not come. */
  const [failure, setFailure] = useState<{ count: number; message: string }>();

  if (!isSame(given, source) || visits.index < 0) {
    setGiven(source);
    setVisits(open(visits, source ?? {}));
  }
  const go = (steps: number) =>
    setVisits((now) => {
      const page = now.pages[now.index + steps];
      return page?.uri || page?.html ? { ...now, page, index: now.index + steps, count: now.count + 1 } : now;
    });

  const { page } = visits;
  const address = webAddress(page.uri);
  const isOwn = address?.origin === location.origin;
  const needsHeaders = isOwn && !!page.headers;

  const run = (script: string) => {
    const own = openWindow(frame.current);
    if (own) own.eval(script);
    else if (page.html) frame.current?.contentWindow?.postMessage({ script }, '*');
    else console.warn('A browser runs no scripts in the pages of other sites');
  };

  useImperativeHandle(ref, () => ({
    goBack: () => go(-1),
    goForward: () => go(1),
    reload: () => go(0),
    stopLoading: () => openWindow(frame.current)?.stop(),
    injectJavaScript: run,
    postMessage(text) {
      // Another page that has taken this one's place must not read the text.
      const target = page.html ? '*' : webAddress(sender.current || page.uri)?.origin;
      if (target) frame.current?.contentWindow?.postMessage(text, target);
    },
  }));

  const receive = useEffectEvent(({ source: from, data, origin }: MessageEvent) => {
    if (!from || from !== frame.current?.contentWindow || typeof data !== 'string') return;
    const own = origin === location.origin && openWindow(frame.current)?.location.href;
    sender.current = own || (origin === 'null' ? 'about:blank' : `${origin}/`);
    on.onMessage?.({ nativeEvent: { data, url: sender.current } });
  });
  useEffect(() => {
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, []);

  const event = () => {
    const own = openWindow(frame.current);
    const isThere = own && own.location.href !== 'about:blank';
    return { nativeEvent: { url: isThere ? own.location.href : (page.uri ?? ''), title: own?.document.title ?? '' } };
  };
  const start = useEffectEvent(() => {
    sender.current = '';
    loads.current = 0;
    on.onLoadStart?.(event());
    if (page.uri && !address) return fail(new Error('无法打开这个地址'));
    // The page that comes takes over the window of the empty one, and with it the bridge.
    openWindow(frame.current)?.eval(bridge);
    if (needsHeaders) loadWithHeaders(frame.current!, page).catch(fail);
  });
  const fail = (error: Error) => {
    setFailure({ count: visits.count, message: error.message });
    on.onError?.({ nativeEvent: { description: error.message } });
    on.onLoadEnd?.(event());
  };
  useEffect(() => start(), [visits.count]);

  const loaded = () => {
    const own = openWindow(frame.current);
    if (own?.location.href === 'about:blank') return;
    // When a page of ours does not load, the browser shows an error with the whole address. Our own failure takes its place.
    if (isOwn && !own && !loads.current) return fail(new Error('网页没有加载出来'));
    if (own && !('ReactNativeWebView' in own)) own.eval(bridge);
    // The address stays unknown when the link has led to another site.
    if (loads.current) setVisits((now) => add(now, { uri: own?.location.href }));
    loads.current += 1;
    // We can run no scripts in pages of other sites.
    if (injectedJavaScript && (own || page.html)) run(injectedJavaScript);
    on.onLoadProgress?.({ nativeEvent: { progress: 1 } });
    on.onLoad?.(event());
    on.onLoadEnd?.(event());
  };

  return (
    <View style={[{ flex: 1, overflow: 'hidden' }, style]}>
      {(address || page.html) && (
        <iframe
          key={visits.count}
          ref={frame}
          title="网页"
          src={needsHeaders ? undefined : address?.href}
          srcDoc={page.html && `<script>${bridge}${listener}</script>${page.html}`}
          sandbox={page.html ? shutOff : isOwn ? undefined : foreign}
          allow="fullscreen"
          onLoad={loaded}
          style={{ width: '100%', height: '100%', border: 0 }}
        />
      )}
      {failure?.count === visits.count && renderError?.(undefined, 0, failure.message)}
    </View>
  );
};
