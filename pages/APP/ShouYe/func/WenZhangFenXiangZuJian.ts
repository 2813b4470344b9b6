/*
 * Shares an article as a private message, through WeChat or as a copied link. All three ways use
 * the same web address, built from the article's number and the project name; the first two wrap
 * it in a card with title, summary and picture.
 */
import { AppConfig } from '#/framework/core/config';
import { pictureUrl } from '#/framework/core/files/attachment';
import type { RowOf } from '#/framework/data/entity';
import { IMFunc } from '#/framework/function/imService';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { mobileResource, projectFile } from '#/pages/shared/server/mobileResource';
import { copy } from '#/pages/shared/sharing/Copy';
import { beginningOf, miniPage, shareToWeChat } from '#/pages/shared/sharing/shareToWeChat';
import type { PlainArticles } from '../dataset/ZiXunFenXiang';

/** The article's number. */
export type Told = { Fid: string };

export type SharedArticle = RowOf<typeof PlainArticles, 'FNUMBER' | 'Ftitle'>;

/** The address at which anybody can read the article in a browser. */
const linkTo = ({ FNUMBER }: SharedArticle) =>
  projectFile(`H5/H5ZiXunXiangQing/index.html?id=${FNUMBER}&pn=${AppConfig.projectName}`);

/**
 * The logo stands in only when pictureUrl gives null or undefined; an empty string would stay.
 */
const cardOf = (article: SharedArticle) => ({
  title: article.Ftitle,
  description: beginningOf(article.FcontentHtml),
  thumbImageUrl: pictureUrl(article.Fimg) ?? mobileResource('logo.png'),
  webpageUrl: linkTo(article),
});

/** "私信好友" */
export function sendToFriend(page: MbComponent, article: SharedArticle) {
  // The page closes before the sharing begins; the card needs only the article passed in.
  page.goBack();
  IMFunc.shareWebpage({ ...cardOf(article), scene: 0 });
}

/** "微信好友" */
export function sendToWeChat(page: MbComponent, article: SharedArticle) {
  page.goBack();
  const { FNUMBER } = article;
  // Unlike the private message, this card also carries a path made by miniPage from the article's
  // number.
  return shareToWeChat({ ...cardOf(article), path: miniPage('ShouYe/view/TouTiao_WenZhangXiangQing', { FNUMBER }) });
}

/** "复制链接" */
export const copyLink = (_page: MbComponent, article: SharedArticle) => copy(linkTo(article));
