import { Jlsp2BRA } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/XiangSiShangPin';
import { qIjruITB } from '#/pages/APP/ShouYe/dataset/DianPuSouSuo';
import { O6gJ8tOI, QvZgZi1T } from '#/pages/APP/ShouYe/dataset/DianPuXiangQing';
import { A4OveHAB, fN1yCr4K, onClU0SJ } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng';
import { GrA326WY } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_HuiYuanQuanYi';
import { DLU8QwXS, GI1o53TD } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import { JmBx3SUC } from '#/pages/APP/ShouYe/dataset/ShangPinFenLei';
import { yyqoSIAF } from '#/pages/APP/ShouYe/dataset/ShangPinFenLei_ShangPinLieBiao';
import { SlBqR41U } from '#/pages/APP/ShouYe/dataset/ShangPinSouSuo';
import { yhIvFr4I } from '#/pages/APP/ShouYe/dataset/ShangPinSouSuoJieGuo_GouWuCheShuLiang';
import { BP2L9jSN, eeXryPKI, jRfQAbG7, jtySe78D } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing';
import { sim0N6Q6 } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing_LieBiao';
import { g2t9anQS } from '#/pages/APP/ShouYe/dataset/TuanGouLieBiao';
import { M1u9r5JO } from '#/pages/APP/ShouYe/dataset/ZhenXuanLieBiao';
import { onSale, ownPrice } from '#/server/core/rules';
import { nested, view } from '#/server/core/view';

/** The order of goods: by the place that the shop has given them, then by score. Those without a place come last. */
const order = 'nullif(it.sort, 0) nulls last, it.score desc';
const byScore = 'it.score desc';
const curated = `it.score > 0 and ${onSale}`;

const running = `(it.state is null and it.starts_at <= :now and it.ends_at > :now
  and it.goods in (select id from goods it where ${onSale}))`;

/** The price that the goods have for who asks. */
const priced = { Fmoney: ownPrice() };

/** Orders that take a place in their group buy: an unpaid one holds it. */
const joined = 'from goods_order where group_buy = it.number and state not in (0, 5, 7)';

/** What the home page offers. Here the price that is paid is Fprice. */
const offers = `select * from (select goods.pictures Fimg, it.price / 100.0 Fprice, goods.price / 100.0 Fmoney,
      it.ends_at Ftime1, 'groupBuyList' dataType
    from group_buy it join goods on goods.id = it.goods where ${running} order by it.ends_at limit 3)
  union all select * from (select it.pictures, ${ownPrice()}, it.list_price / 100.0, null, 'selectedList'
    from goods it where ${curated} order by ${byScore} limit 3)` as const;

/** The number on the cart's tab. Like the cart, it counts only what can be bought. */
export const cartCount = `select coalesce(sum(line.quantity), 0) FSUM, 1 id
  from cart_line line join goods it on it.id = line.goods where line.owner = :member and it.quantity > 0 and ${onSale}`;

const secondLevel = nested(JmBx3SUC, 'T6I8oUGA');

export const views = [
  view(fN1yCr4K, { all: 'banner' }, { order: 'it.sort' }),
  view(A4OveHAB, { all: offers }),
  view(onClU0SJ, { member: 'wallet', LJ: 'level', HX: 'next level' }, { columns: { SQ_FNEXT: '{Fname_HX}' } }),
  view(GrA326WY, { all: 'level' }, { order: 'it.grade' }),
  view(eeXryPKI, { one: cartCount }),
  view(yhIvFr4I, { one: cartCount }),

  view(GI1o53TD, { all: 'goods', IU: 'cart', KT: 'shop', DA: 'promotion' }, {
    where: onSale, order, columns: priced,
    parameters: { cdion_category: 'it.category in (select id from category where :value in (id, parent))' },
  }),
  view(yyqoSIAF, { all: 'goods', YO: 'cart' }, { where: onSale, order, columns: priced }),
  view(QvZgZi1T, { all: 'goods' }, {
    where: onSale, order,
    columns: {
      ...priced,
      SQ_Fsales: `(select coalesce(sum(line.quantity), 0) from order_line line join goods_order on number = order_number
        where line.goods = it.id and goods_order.state in (2, 3, 4))`,
    },
  }),
  view(SlBqR41U, { all: 'goods', GX: 'cart', DN: 'member', LT: 'shop' }, { where: onSale, order: byScore, columns: priced }),
  view(sim0N6Q6, { all: 'goods', GL: 'cart' }, { where: onSale, order: byScore, columns: priced }),
  view(M1u9r5JO, { all: 'goods', '9I': 'cart' }, { where: curated, order: byScore, columns: priced }),
  view(Jlsp2BRA, { all: 'goods', X4: 'cart' }, { columns: priced }),

  // The page of one of the goods. It shows delisted ones, too, since orders and favourites lead here.
  view(jtySe78D, { all: 'goods', OY: 'cart', S3: 'favourite', WM: 'member', VQ: 'shop', QI: 'promotion' }, {
    columns: {
      ...priced,
      // The page opens in a web view, which knows no server of its own.
      FsourceUrl: "iif({FsourceUrl} like '/%', :origin || {FsourceUrl}, {FsourceUrl})",
    },
  }),
  view(BP2L9jSN, { all: 'goods_fact' }, { where: "it.kind = '规格'", order: 'it.sort' }),
  view(jRfQAbG7, { all: 'goods_fact' }, { where: "it.kind = '服务'", order: 'it.sort' }),

  view(DLU8QwXS, { all: 'category' }, { where: 'it.parent is null', order: 'it.sort' }),
  view(JmBx3SUC, { all: 'category' }, { where: 'it.parent is null', order: 'it.sort' }),
  view({
    ...secondLevel,
    fields: { ...secondLevel.fields, Fpid: JmBx3SUC.fields.Fpid },
    relation: { ...secondLevel.relation!, parentField: ['Fid'], selfField: ['Fpid'] },
  }, { all: 'category' }, { where: 'it.parent is not null', order: 'it.sort' }),

  view(qIjruITB, { all: 'shop', HK: 'enterprise' }, { where: "it.state = '启用'" }),
  view(O6gJ8tOI, { all: 'shop', UQ: 'banner', YI: 'favourite' }, { order: '{Fsort_UQ}' }),

  view(g2t9anQS, { all: 'group_buy', JO: 'goods' }, {
    where: running, order: 'it.ends_at',
    columns: {
      FshopId: '{FshopId_JO}', SQ_FimgUrl: 'picture({Fimg_JO})', SQ_Fsort: 'coalesce({Fsort_JO}, 0)',
      FsourceNum_7X: 'it.number', FgoodsId_7X: 'it.goods',
      FCOUNT_7X: `(select count(distinct owner) ${joined})`,
      Famount_7X: `(select sum(quantity) from order_line where order_number in (select number ${joined}))`,
      Fcheck_7X: `exists (select 1 ${joined} and owner = :member)`,
      // How much of the upper limit is reached, from 0 to 1.
      sql_statec: 'round(min(1, {FCOUNT_7X} * 1.0 / it.upper_limit), 2)',
      sql_states: 'round(min(1, coalesce({Famount_7X}, 0) * 1.0 / it.upper_limit), 2)',
    },
  }),
];
