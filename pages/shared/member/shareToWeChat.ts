import { pictureUrl } from '#/framework/core/files/attachment';
import { parseHtml, type HtmlNode } from '#/framework/core/html';
import { WeChatFunc } from '#/framework/function/wechat/WeChatFunc';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { mobileResource } from '#/pages/shared/server/mobileResource';

interface Card {
  title: string;
  /** HTML or plain text. The card shows how it begins. */
  text?: string | null;
  /** An attachment value or a stored path. Without one the project's own picture stands there. */
  picture?: string | null;
  /** The view path of the page that the card opens, and what it is told. */
  page: string;
  params: Record<string, string>;
}

/** Shares a card with a friend in WeChat: it opens the page in the shop's mini program. */
export async function shareToWeChat({ title, text, picture, page, params }: Card) {
  const isInstalled = await WeChatFunc.isWXAppInstalled().catch(() => undefined);
  if (isInstalled === undefined) return MessageManager.error('未注册微信应用的APPID！');
  if (!isInstalled) return MessageManager.error('未安装微信客户端，无法分享！');
  await WeChatFunc.shareMiniProgram({
    title,
    description: [...plainText(parseHtml(text ?? '')).trim()].slice(0, 10).join(''),
    userName: process.env.EXPO_PUBLIC_MINI_PROGRAM ?? 'gh_000000000000',
    webpageUrl: ' ',
    miniProgramType: 0,
    path: `${page}/${page.split('/').pop()}?${new URLSearchParams(params)}`,
    thumbImageUrl: pictureUrl(picture) ?? mobileResource('logo.png'),
    scene: 0,
  });
}

const plainText = (nodes: HtmlNode[]): string =>
  nodes.map((node) => (typeof node === 'string' ? node : plainText(node.children))).join('');
