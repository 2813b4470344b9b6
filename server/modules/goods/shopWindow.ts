import { GoodsSummary } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/XiangSiShangPin';
import { FoundShops } from '#/pages/APP/ShouYe/dataset/DianPuSouSuo';
import { ShopGoods, WholeShops } from '#/pages/APP/ShouYe/dataset/DianPuXiangQing';
import { Banners, HomeMembership, HomeOffers } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng';
import { LevelBenefits } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_HuiYuanQuanYi';
import { MallGoods, TopCategories } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_ShangPinLieBiao';
import { CategoryTree } from '#/pages/APP/ShouYe/dataset/ShangPinFenLei';
import { CategoryGoods } from '#/pages/APP/ShouYe/dataset/ShangPinFenLei_ShangPinLieBiao';
import { FoundGoods } from '#/pages/APP/ShouYe/dataset/ShangPinSouSuo';
import { SearchCartCount } from '#/pages/APP/ShouYe/dataset/ShangPinSouSuoJieGuo_GouWuCheShuLiang';
import { CartCount, GoodsServices, GoodsSpecs, WholeGoods } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing';
import { RecommendedGoods } from '#/pages/APP/ShouYe/dataset/ShangPinXiangQing_LieBiao';
import { GroupBuys } from '#/pages/APP/ShouYe/dataset/TuanGouLieBiao';
import { CuratedGoods } from '#/pages/APP/ShouYe/dataset/ZhenXuanLieBiao';
import { onSale, ownPrice } from '#/server/core/rules';
import { nested, view } from '#/server/core/view';

/** The order of goods: by the place that the shop has given them, then by score. Those without a place come last. */
const order = 'nullif(it.sort, 0) nulls last, it.score desc';
const byScore = 'it.score desc';
const curated = `it.score > 0 and ${onSale}`;

const running = `(it.state is null and it.starts_at <= :now and it.ends_at > :now
  and it.goods in (select id from goods it where ${onSale}))`;

/** The price that the goods have for the member. */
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

const secondLevel = nested(CategoryTree, 'T6I8oUGA');

export const views = [
  view(Banners, { all: 'banner' }, { order: 'it.sort' }),
  view(HomeOffers, { all: offers }),
  view(HomeMembership, { member: 'wallet', LJ: 'level', HX: 'next level' }, { columns: { SQ_FNEXT: '{Fname_HX}' } }),
  view(LevelBenefits, { all: 'level' }, { order: 'it.grade' }),
  view(CartCount, { one: cartCount }),
  view(SearchCartCount, { one: cartCount }),

  view(MallGoods, { all: 'goods', IU: 'cart', KT: 'shop', DA: 'promotion' }, {
    where: onSale, order, columns: priced,
    parameters: { cdion_category: 'it.category in (select id from category where :value in (id, parent))' },
  }),
  view(CategoryGoods, { all: 'goods', YO: 'cart' }, { where: onSale, order, columns: priced }),
  view(ShopGoods, { all: 'goods' }, {
    where: onSale, order,
    columns: {
      ...priced,
      SQ_Fsales: `(select coalesce(sum(line.quantity), 0) from order_line line join goods_order on number = order_number
        where line.goods = it.id and goods_order.state in (2, 3, 4))`,
    },
  }),
  view(FoundGoods, { all: 'goods', GX: 'cart', DN: 'member', LT: 'shop' }, { where: onSale, order: byScore, columns: priced }),
  view(RecommendedGoods, { all: 'goods', GL: 'cart' }, { where: onSale, order: byScore, columns: priced }),
  view(CuratedGoods, { all: 'goods', '9I': 'cart' }, { where: curated, order: byScore, columns: priced }),
  view(GoodsSummary, { all: 'goods', X4: 'cart' }, { columns: priced }),

  // The page of one of the goods. It shows delisted ones, too, since orders and favourites lead here.
  view(WholeGoods, { all: 'goods', OY: 'cart', S3: 'favourite', WM: 'member', VQ: 'shop', QI: 'promotion' }, {
    columns: {
      ...priced,
      // The page opens in a web view, which knows no server of its own.
      FsourceUrl: "iif({FsourceUrl} like '/%', :origin || {FsourceUrl}, {FsourceUrl})",
    },
  }),
  view(GoodsSpecs, { all: 'goods_fact' }, { where: "it.kind = '规格'", order: 'it.sort' }),
  view(GoodsServices, { all: 'goods_fact' }, { where: "it.kind = '服务'", order: 'it.sort' }),

  view(TopCategories, { all: 'category' }, { where: 'it.parent is null', order: 'it.sort' }),
  view(CategoryTree, { all: 'category' }, { where: 'it.parent is null', order: 'it.sort' }),
  view({
    ...secondLevel,
    fields: { ...secondLevel.fields, Fpid: CategoryTree.fields.Fpid },
    relation: { ...secondLevel.relation!, parentField: ['Fid'], selfField: ['Fpid'] },
  }, { all: 'category' }, { where: 'it.parent is not null', order: 'it.sort' }),

  view(FoundShops, { all: 'shop', HK: 'enterprise' }, { where: "it.state = '启用'" }),
  view(WholeShops, { all: 'shop', UQ: 'banner', YI: 'favourite' }, { order: '{Fsort_UQ}' }),

  view(GroupBuys, { all: 'group_buy', JO: 'goods' }, {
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
