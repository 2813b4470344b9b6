import { parseHtml, type HtmlNode } from '#/framework/core/html';
import { WeChatFunc } from '#/framework/function/wechat/WeChatFunc';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { mobileResource } from '#/pages/shared/server/mobileResource';

interface Card {
  title: string;
  description?: string | null;
  /** What opens in the shop's mini program: see `miniPage`. */
  path: string;
  /** The web page that opens where there are no mini programs. */
  webpageUrl?: string;
  /** The card's picture. Without it the project's own stands there. */
  thumbImageUrl?: string;
}

/** Shares a card with a friend in WeChat: it opens a page in the shop's mini program. */
export async function shareToWeChat({ title, description, path, webpageUrl = ' ', thumbImageUrl }: Card) {
  const isInstalled = await WeChatFunc.isWXAppInstalled().catch(() => undefined);
  if (isInstalled === undefined) return refuse('未注册微信应用的APPID！');
  if (!isInstalled) return refuse('未安装微信客户端，无法分享！');
  await WeChatFunc.shareMiniProgram({
    title,
    description: description ?? '',
    userName: process.env.EXPO_PUBLIC_MINI_PROGRAM ?? 'gh_000000000000',
    webpageUrl,
    miniProgramType: 0,
    path,
    thumbImageUrl: thumbImageUrl ?? mobileResource('logo.png'),
    scene: 0,
  });
}

/** A page's place in the mini program, and what it is told: `miniPage('ShouYe/view/ShangPinXiangQing', { FgoodsId })`. */
export const miniPage = (view: string, params: Record<string, string>) =>
  `pages/pelv/APP/${view}/${view.split('/').pop()}?${new URLSearchParams(params)}`;

/** How a plain text begins: enough for a card. */
export const beginningOf = (text?: string | null) => [...(text ?? '').trim()].slice(0, 10).join('');

/** The words of an HTML text. */
export const plainText = (html?: string | null) => wordsOf(parseHtml(html ?? ''));

const wordsOf = (nodes: HtmlNode[]): string =>
  nodes.map((node) => (typeof node === 'string' ? node : wordsOf(node.children))).join('');
