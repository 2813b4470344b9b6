/*
 * Gathers the WeChat calls in one object: sharing is handed straight to the platform, while
 * signing in, binding and unbinding run through `WeChatUtils`. These three return nothing, so an
 * outcome can reach the caller through `options.callback` alone.
 */
import { WeChatUtils, type WeChatOptions } from '#/framework/function/wechat/WeChatUtils';
import { wechat, type ShareRecord } from '#/platform/wechat';

const { isWXAppInstalled, shareText, shareImage, shareLocalImage, shareFile, shareVideo, shareWebpage } = wechat;

/** Sharing with WeChat, its mini programs, and signing in with it. */
export const WeChatFunc = {
  isWXAppInstalled,
  shareText,
  shareImage,
  shareLocalImage,
  shareFile,
  shareVideo,
  shareWebpage,
  shareMiniProgram: wechat.shareMiniProgram,

  launchMiniProgram(record: ShareRecord) {
    // The promise is dropped, so callers cannot wait for the launch.
    void wechat.launchMiniProgram(record);
  },

  wxLogin(options: WeChatOptions = {}) {
    void WeChatUtils.login(options);
  },

  wxBind(phone: string, captcha: string, options?: WeChatOptions) {
    void WeChatUtils.bind(phone, captcha, options);
  },

  wxUnbind(options?: WeChatOptions) {
    void WeChatUtils.unbind(options);
  },
};
