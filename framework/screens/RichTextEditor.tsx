/*
 * Shows a web page with an editable text inside the app and hands the resulting HTML back by name.
 * The page posts messages: its newest HTML, which is kept in a ref, or a wish for a picture or
 * video, which is chosen, uploaded and put into the page by script. The button on the right passes
 * the kept HTML to the opener's method and goes back; the one on the left asks before it drops the
 * work.
 */
import { useRef } from 'react';
import { MbNavigationBar } from '#/framework/components/bar/MbNavigationBar';
import { t } from '#/framework/core/i18n';
import { File } from '#/framework/function/files/File';
import { MediaFunc } from '#/framework/function/media/MediaFunc';
import { cm } from '#/framework/runtime/navigation/cm';
import { goBack } from '#/framework/runtime/navigation/navigation';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { page } from '#/framework/runtime/page/MbComponent';
import { editorPage } from '#/framework/screens/editorPage';
import { WebView, type WebViewHandle } from '#/platform/WebView';

/** Edits rich text for the page `routeName`, whose method `callback` gets the HTML. */
export default page({
  look: { pageBackgroundColor: 'white' },

  render() {
    const { routeName, callback } = this.getParams() ?? {};
    const finish = (html?: string) => {
      // The opener is looked up when the user finishes. If that page or its method is missing, the
      // HTML is dropped and the screen still closes.
      const opener = cm.getPageRef(routeName);
      opener?.[callback]?.(html);
      goBack();
    };
    return <Editor finish={finish} />;
  },
});

/**
 * One object for all renders, so that a new render does not look like a new page to load.
 */
const source = { html: editorPage };

const leave = () => askFirst('确认放弃编辑?', goBack);

function Editor({ finish }: { finish: (html?: string) => void }) {
  const view = useRef<WebViewHandle>(null);
  // Stays undefined until the first change, so finishing without an edit passes undefined. As a
  // ref, it takes in typing without a new render.
  const html = useRef<string>(undefined);

  const insert = async (kind: 'image' | 'video') => {
    const { tempFiles } = await MediaFunc[kind === 'image' ? 'chooseImage' : 'chooseVideo']({ count: 1 });
    File.uploadFile({
      filePath: tempFiles[0]!.path,
      success: ({ data }) => {
        // JSON.stringify turns both values into quoted script literals, so quotes in an address
        // cannot end the call early: `insertMedia("image","a.png")`.
        const media = [kind, JSON.parse(data).url].map((text) => JSON.stringify(text));
        view.current?.injectJavaScript(`insertMedia(${media.join()}); true`);
      },
    });
  };

  return (
    <>
      <MbNavigationBar
        title="富文本编辑"
        leftItems={[{ title: t('common_cancel'), onPress: leave }]}
        rightItems={[{ title: '完成', onPress: () => finish(html.current) }]}
      />
      <WebView
        ref={view}
        source={source}
        onMessage={({ nativeEvent }) => {
          const message = JSON.parse(nativeEvent.data);
          if (message.insert) insert(message.insert).catch(() => {});
          else html.current = message.html;
        }}
      />
    </>
  );
}
