/*
 * Serves articles, posts and comments, and takes in what members write. Articles and posts share
 * one table and differ in the prefix of their number, so each view has to carry the condition for
 * its kind. The views answer lists and single pages, whereas the two operations return a stretch
 * of posts for the whole screen. Those read the same views as the lists, which keeps a post at the
 * same place in both.
 */
import { MyArticles } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeDongTai';
import { ListedPosts } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_LieBiao';
import { PostComments } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_PingLun';
import { FavouritePosts } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_ShouCang';
import {
  WholeFavouritePosts as favouritePost,
} from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_ShouCangXiangQing';
import { WholePosts as post } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_XiangQing';
import { ListedComments, NewComments } from '#/pages/APP/ShouYe/dataset/JianKangZiXun_PingLun';
import { ArticleFeed } from '#/pages/APP/ShouYe/dataset/JianKangZiXun_TuiJian';
import { Articles } from '#/pages/APP/ShouYe/dataset/TouTiao';
import { PlainArticles } from '#/pages/APP/ShouYe/dataset/ZiXunFenXiang';
import type { Bindings } from '#/server/core/conditions';
import { limits } from '#/server/core/limits';
import { bar, guest } from '#/server/core/operation';
import { rowsOf } from '#/server/core/query';
import { gone } from '#/server/core/refusal';
import { published } from '#/server/core/rules';
import { view, type Writes } from '#/server/core/view';

/** Members write articles, the mall writes posts. */
const articles = `it.number like 'ZX%' and ${published}`;
const posts = `it.number like 'JK%' and ${published}`;

/**
 * Only `:member` decides here, so the value that a page sends along with `cdion_fans` is ignored.
 */
const followed = "it.owner in (select target from mark where owner = :member and act = '关注')";

/** Members may add texts, and only the back office takes them down. A comment needs an article that is still there. */
const publishes = (insert: string, pace: number[]): Writes => ({
  insert,
  pace,
  // Runs on the values of a row before it is stored. Only comments carry an `article`, so a new
  // article passes the check untouched. The two flags are set here for every new row, as neither
  // is among the fields that members may send.
  rule({ values }, call) {
    const { article } = values;
    if (article && !call.row(`select 1 from article it where it.number = :article and ${published}`, { article })) throw gone();
    Object.assign(values, { shown: true, deleted: false });
  },
});

/** Lists show the beginning alone: forty long articles would be more than a list may hold. */
const beginning = { FcontentHtml: 'substr({FcontentHtml}, 1, 500)' };

/**
 * Fid_XI is the reader's own mark on the post, so the same post can be collected for one reader
 * and not for another.
 */
const collected = { sum_all_XI: '{sum}', comment_all_XI: '{plsum}', isCollected_XI: '{Fid_XI} is not null' };

/**
 * MyArticles asks only that an article is not deleted, where the public views ask for `published`.
 * PostComments accepts updates but names no field for them: the page sends changed like counts
 * together with a new comment, and the save must go through without storing them.
 */
export const views = [
  view(ArticleFeed, {
    all: 'article', KP: 'author', TM: 'author', DL: 'article', WT: 'article', BF: 'article',
    LX: 'follow', '1H': 'favourite', I6: 'like',
  }, { where: articles, columns: beginning, parameters: { cdion_fans: followed } }),
  view(Articles, {
    all: 'article', OX: 'author', MU: 'author', UH: 'article', LB: 'article', UC: 'article',
    NW: 'follow', L6: 'favourite', '6D': 'like',
  }, {
    where: articles, parameters: { cdion_fans: followed },
    writes: publishes('Ftitle FcontentHtml Ftype Fimg Flocation', limits.articles),
  }),
  view(PlainArticles, { all: 'article' }, { where: articles }),
  view(MyArticles, { member: 'article', SH: 'article' }, {
    where: "it.number like 'ZX%' and not it.deleted", columns: beginning, signIn: true,
  }),

  view(ListedPosts, { all: 'article', T7: 'favourite' }, { where: posts }),
  view(post, { all: 'article', UJ: 'goods', XI: 'favourite' }, { where: posts, columns: collected }),
  view(favouritePost, { all: 'article', UJ: 'goods', XI: 'favourite', XK: 'article' }, {
    where: posts, columns: collected,
  }),
  view(FavouritePosts, { member: 'mark', VX: 'article' }, {
    where: `it.act = '收藏' and it.target in (select number from article it where ${posts})`,
    columns: { SQ_img: 'picture({Fimg1_VX}, {Fimg_VX})', SQ_FWRITETIME: 'substr("VX".written, 1, 16)' },
  }),

  view(ListedComments, { all: 'comment', OC: 'article', '2K': 'author', BB: 'like' }, {
    where: published,
    columns: { plsum_MO: '{Flikes}', Fid_MO: '{FNUMBER}' },
  }),
  view(NewComments, { all: 'comment' }, { where: published, writes: publishes('Fid Fcontent Flocation', limits.comments) }),
  view(PostComments, { all: 'comment', SI: 'like', QR: 'author' }, {
    where: published,
    columns: { Fpid: "'-1'" },
    writes: { ...publishes('Fid Fcontent Fimg Flocation', limits.comments), update: '' },
  }),
];

/**
 * Part of a list, by the place of its first row. The post `FGUID` stood at `index` when the page read the list: if it has
 * moved since, the part moves along. `list` gives all posts in their order.
 */
function part({ pageNum, pageSize, FGUID, index }: any, list: () => unknown[]) {
  // `list` reads every post, so it is called only when there is a post to look for. Without
  // `FGUID`, or when the post has left the list, the place is -1 and the part stays where it was
  // asked for.
  const place = FGUID ? list().indexOf(FGUID) : -1;
  const start = whole(pageNum) + (place < 0 ? 0 : place - whole(index));
  // The start can fall before the list, for example 7 + (10 - 20) = -3.
  const offset = Math.max(start, 0);
  // What lies before the list is cut off and not made up for at the end: from -3 with a size of 5,
  // the rows 0 and 1 remain. The size is never negative and at most 100.
  return { offset, size: Math.min(Math.max(start + whole(pageSize) - offset, 0), 100) };
}

/**
 * Turns what a request holds into a whole number: '3' gives 3, 2.7 gives 2, and a missing value or
 * other text gives 0.
 */
const whole = (number: unknown) => Math.trunc(Number(number)) || 0;

/** Posts on the whole screen, in the order of the list that led here: a post has the same place in both. */
export const operations = {
  'index 2': guest((call, request) => {
    const only = (bindings: Bindings) =>
      request.type === '推荐' ? 'it.recommended' : `it.category = ${bindings.add(request.type)}`;
    // Finding the place needs the whole list, so only the ids are read for it. It must use the
    // same `only` as the rows below, or the places would not match.
    const limit = part(request, () => rowsOf(call, post, { only, fields: ['FGUID'] }).map(({ FGUID }) => FGUID));
    // `pageNum` returns the place where the part really begins, which differs from the one asked
    // for when the post has moved.
    return { pageNum: limit.offset, res: JSON.stringify(rowsOf(call, post, { only, limit })) };
  }),

  'index 3': bar((call, request) => {
    const limit = part(request, () => rowsOf(call, FavouritePosts, { fields: ['FGUID_VX'] }).map(({ FGUID_VX }) => FGUID_VX));
    const numbers = rowsOf(call, FavouritePosts, { limit }).map(({ Fid }) => Fid);
    const rows = rowsOf(call, favouritePost, {
      // The numbers travel as one bound JSON text, which `json_each` spreads into rows, so their
      // count does not change the statement.
      only: (bindings) => `it.number in (select value from json_each(${bindings.add(JSON.stringify(numbers))}))`,
    });
    // `in` says nothing about order, so the posts are put back into the order of the favourites.
    // FavouritePosts holds only posts that meet the condition of this view too, which is why each
    // number finds its row.
    const posts = numbers.map((number) => rows.find(({ FNUMBER }) => FNUMBER === number));
    return { pageNum: limit.offset, res: JSON.stringify(posts) };
  }),
};
