import { AppConfig } from '#/framework/core/config';
import { handlers } from '#/framework/runtime/page/handlers';
import { downloadAddress } from '#/pages/shared/invitations/getApp';

export default handlers({
  /** The browser names its window, and what is shared from it, after the article. */
  afterload_L3MTGtf0() {
    const [article] = this.MbDataSet_L3MTGtf0.data;
    if (article) setTimeout(() => (document.title = `资讯详情_${article.Ftitle}`), 1000);
  },

  /** "打开APP": a browser does not tell whether the phone has the app. If nothing opens, Android phones get the download. */
  onPress_QLsKTfaA() {
    const isAndroid = /android/i.test(navigator.userAgent);
    if (!isAndroid && !/iphone|ipod|ipad/i.test(navigator.userAgent)) return;
    const since = Date.now();
    location.href = AppConfig.appLink;
    setTimeout(() => {
      if (Date.now() - since >= 5000) window.close();
      else if (isAndroid) location.href = downloadAddress();
    }, 500);
  },
});
