/*
 * Keeps favourites, likes, follows and footprints as rows of one table, told apart by their act.
 * Adding first checks that the target exists, then refreshes the member's row or inserts one;
 * deleting needs only the act and the target. The views read the same table back, each filtered to
 * its act, and join the marked things to it.
 */
import { Fans } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeFenSi';
import { Favourites } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeShouCang';
import { FavouriteShops } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeShouCangDianPu';
import { VisitedGoods } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeZuJi';
import type { Call } from '#/server/core/call';
import { bar, guest, type Operation } from '#/server/core/operation';
import { gone, refuse } from '#/server/core/refusal';
import { ownPrice, published } from '#/server/core/rules';
import { view } from '#/server/core/view';

/**
 * Articles and comments are found by number and must be published. The prefix then settles the
 * kind: an article whose number starts with ZX fits 文章 and not 健康生活.
 */
const there = `it where it.number = :target and ${published}`;

/** What members can mark. Each thing is of one kind, so that nobody marks it twice. */
const kinds: Record<string, string> = {
  商品: 'goods where id = :target',
  店铺: 'shop where id = :target',
  作者: 'member where id = :target',
  文章: `article ${there} and it.number like 'ZX%'`,
  健康生活: `article ${there} and it.number like 'JK%'`,
  评论: `comment ${there} and it.article like 'ZX%'`,
  评论_健康生活: `comment ${there} and it.article like 'JK%'`,
};

function add(call: Call, mark: { act: string; kind: string; target: string }) {
  if (mark.act === '关注' && mark.target === call.member) throw refuse('不能关注自己');
  // The kind picks a piece of SQL, so only the table's own keys may pass: a plain lookup of
  // "constructor" would find an inherited function. The target itself is bound as a parameter.
  const exists = Object.hasOwn(kinds, mark.kind) && call.row(`select 1 from ${kinds[mark.kind]}`, mark);
  if (!exists) throw gone();
  const old = call.row('select guid from mark where owner = :member and act = :act and target = :target', mark);
  // A repeated mark only gets a new time. That keeps favourites single and moves a footprint to
  // its last visit.
  if (old) call.update('mark', old.guid, { written: call.now });
  else call.insert('mark', mark);
}

/** The two operations that set and remove a mark. */
const marking = (name: string, act: string, named: (request: any) => [kind: string, target: string]) => ({
  [`${name} add`]: bar((call, request) => {
    const [kind, target] = named(request);
    add(call, { act, kind, target });
  }),
  [`${name} delete`]: bar((call, request) => {
    // The kind is not needed here, and the target is not looked up, so a mark can be removed even
    // after the thing itself has gone.
    const [, target] = named(request);
    call.run('delete from mark where owner = :member and act = :act and target = :target', { act, target });
  }),
});

/**
 * ShouYe 3 and WoDeFenSi 1 write the same act and kind, so a follow set through one can be removed
 * through the other.
 */
export const operations: Record<string, Operation> = {
  ...marking('WoDeShouCang 1', '收藏', ({ type, Fid }) => [type, Fid]),
  ...marking('ShouYe 4', '点赞', ({ Ftype, Fid }) => [Ftype, Fid]),
  ...marking('ShouYe 3', '关注', ({ Fauthor }) => ['作者', Fauthor]),
  ...marking('WoDeFenSi 1', '关注', ({ foperator }) => ['作者', foperator]),

  /** A member who looks at goods leaves a footprint. */
  'index 1': guest((call, { goodsid }) => {
    // Guests get the same successful answer, but without a member there is nobody to own a
    // footprint.
    if (call.member) add(call, { act: '足迹', kind: '商品', target: goodsid });
  }),
};

/** "今天", "昨天", "12月27日", and with the year when it is another one. */
const day = `case substr(it.written, 1, 10) when date(:now) then '今天' when date(:now, '-1 day') then '昨天'
  else iif(substr(it.written, 1, 4) = substr(:now, 1, 4), '', substr(it.written, 1, 4) || '年')
    || cast(substr(it.written, 6, 2) as integer) || '月' || cast(substr(it.written, 9, 2) as integer) || '日' end`;
const goodsIn = (letters: string) => ({
  SQ_FimgUrl: `picture({Fimg_${letters}})`, [`Fmoney_${letters}`]: ownPrice(`"${letters}"`),
});

/** Who follows whom. A row belongs to the member who is followed. */
const follows = `select target owner, target Fauthor, owner SYS_FOPERATOR, owner member, guid FGUID, written SYS_FWRITETIME
  from mark where act = '关注'`;

/**
 * In the fans view the owner is the one followed and `it.member` the follower, so sql_Fb1 is '1'
 * when the member follows his fan back. Footprints carry a day label: a visit on 2030-05-01 reads
 * 5月1日 on 3 May 2030, and 2030年5月1日 a year later.
 */
export const views = [
  view(Favourites, { member: 'mark', UI: 'goods', GT: 'member', AL: 'article', KC: 'article', RF: 'article' }, {
    signIn: true,
    where: "it.act = '收藏'",
    columns: goodsIn('UI'),
  }),
  view(FavouriteShops, { member: 'mark', '0E': 'shop' }, {
    signIn: true,
    where: "it.act = '收藏' and it.kind = '店铺'",
    columns: {
      SQ_FimgUrl: 'picture({Flogo_0E})',
      FNUMBER_FC: '{SYS_FCOMPANY_0E}', Fname_FC: '(select name from enterprise where number = {SYS_FCOMPANY_0E})',
    },
  }),
  view(VisitedGoods, { member: 'mark', GO: 'goods' }, {
    signIn: true,
    where: "it.act = '足迹'",
    columns: { ...goodsIn('GO'), sql_tian: day },
  }),
  view(Fans, { member: follows, '5J': 'member' }, {
    signIn: true,
    order: '{SYS_FWRITETIME} desc',
    columns: {
      SYS_FOPERATORNAME: '{fusername_5J}',
      sql_Fb1: "(select '1' from mark where owner = :member and act = '关注' and target = it.member)",
    },
  }),
];
