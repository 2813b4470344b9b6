import { l92AwOVX } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_LieBiao';
import { bKmqfWKS, qIBCMQGB } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_PingLun';
import { KrvvbVT7 } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_ShouCang';
import {
  r2v0YqXK as favouritePost,
} from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_ShouCangXiangQing';
import { r2v0YqXK as post } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_XiangQing';
import { BmmFI9SB, BUwu8GWG } from '#/pages/APP/ShouYe/dataset/JianKangZiXun_PingLun';
import { meiRjQNY } from '#/pages/APP/ShouYe/dataset/JianKangZiXun_TuiJian';
import { wLAFYOTO } from '#/pages/APP/ShouYe/dataset/TouTiao';
import { CRe4160V } from '#/pages/APP/ShouYe/dataset/ZiXunFenXiang';
import { bar, guest } from '#/server/core/operation';
import { rowsOf } from '#/server/core/query';
import { view, type Writes } from '#/server/core/view';

const shown = 'it.shown and not it.deleted';
/** Members write articles, the mall writes posts. */
const articles = `it.number like 'ZX%' and ${shown}`;
const posts = `it.number like 'JK%' and ${shown}`;

const followed = "it.owner in (select target from mark where owner = :member and act = '关注')";

/** Members may add, and nobody but the back office takes down. */
const publishes = (insert: string): Writes => ({
  insert,
  rule({ values }) {
    Object.assign(values, { shown: true, deleted: false });
  },
});

const collected = { sum_all_XI: '{sum}', comment_all_XI: '{plsum}', isCollected_XI: '{Fid_XI} is not null' };

export const views = [
  view(meiRjQNY, {
    all: 'article', KP: 'author', TM: 'author', DL: 'article', WT: 'article', BF: 'article',
    LX: 'follow', '1H': 'favourite', I6: 'like',
  }, { where: articles, parameters: { cdion_fans: followed } }),
  view(wLAFYOTO, {
    all: 'article', OX: 'author', MU: 'author', UH: 'article', LB: 'article', UC: 'article',
    NW: 'follow', L6: 'favourite', '6D': 'like',
  }, {
    where: articles, parameters: { cdion_fans: followed },
    writes: publishes('Ftitle FcontentHtml Ftype Fimg Flocation'),
  }),
  view(CRe4160V, { all: 'article' }, { where: articles }),

  view(l92AwOVX, { all: 'article', T7: 'favourite' }, { where: posts }),
  view(post, { all: 'article', UJ: 'goods', XI: 'favourite' }, { where: posts, columns: collected }),
  view(favouritePost, { all: 'article', UJ: 'goods', XI: 'favourite', XK: 'article' }, {
    where: posts, columns: collected,
  }),
  view(KrvvbVT7, { member: 'mark', VX: 'article' }, {
    where: `it.act = '收藏' and it.target in (select number from article it where ${posts})`,
    columns: { SQ_img: 'picture({Fimg1_VX}, {Fimg_VX})', SQ_FWRITETIME: 'substr("VX".written, 1, 16)' },
  }),

  view(BUwu8GWG, { all: 'comment', OC: 'article', '2K': 'author', BB: 'like' }, {
    where: shown,
    columns: { plsum_MO: '{Flikes}', Fid_MO: '{FNUMBER}' },
  }),
  view(BmmFI9SB, { all: 'comment' }, { where: shown, writes: publishes('Fid Fcontent Flocation') }),
  view(bKmqfWKS, { all: 'comment', SI: 'like', QR: 'author' }, {
    where: shown,
    columns: { Fpid: "'-1'" },
    writes: { ...publishes('Fid Fcontent Fimg Flocation'), update: '' },
  }),
  view(qIBCMQGB, { member: 'member' }),
];

/** Part of a list, by the place of its first row. */
const part = ({ pageNum, pageSize }: any) => ({
  offset: Math.max(Math.trunc(pageNum) || 0, 0),
  size: Math.min(Math.max(Math.trunc(pageSize) || 0, 0), 100),
});

/** Posts on the whole screen, in the order of the list that led here: a post has the same place in both. */
export const operations = {
  'index 2': guest((call, request) => ({
    res: JSON.stringify(rowsOf(call, post, {
      limit: part(request),
      only: (bindings) => (request.type === '推荐' ? 'it.recommended' : `it.category = ${bindings.add(request.type)}`),
    })),
  })),

  'index 3': bar((call, request) => {
    const numbers = rowsOf(call, KrvvbVT7, { limit: part(request) }).map(({ Fid }) => Fid);
    const rows = rowsOf(call, favouritePost, {
      only: (bindings) => `it.number in (select value from json_each(${bindings.add(JSON.stringify(numbers))}))`,
    });
    return { res: JSON.stringify(numbers.map((number) => rows.find(({ FNUMBER }) => FNUMBER === number))) };
  }),
};
