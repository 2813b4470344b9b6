/*
 * Writes the goods side of the sample mall: a two-level category tree, the goods with their fact
 * rows, and the banners. The imported shelves are flattened into one list, and each shelf lends
 * its category, shop, brand and keeping fact to its goods. Exceptions such as promotion prices,
 * videos or a sold-out item are looked up by goods id and laid over the common values. Categories
 * must be written first, because goods find their category id by name in a map filled at that
 * step.
 */
import { care } from '#/server/sample/goods/care';
import { gifts } from '#/server/sample/goods/gifts';
import { honey } from '#/server/sample/goods/honey';
import { nutrition } from '#/server/sample/goods/nutrition';
import { nuts } from '#/server/sample/goods/nuts';
import { tea } from '#/server/sample/goods/tea';
import { tonics } from '#/server/sample/goods/tonics';
import { fen, type Scribe } from '#/server/sample/scribe';

/**
 * Both prices are in yuan and turn into fen on writing; the weight is in kilograms even when it is
 * shown in grams.
 */
type Goods = [
  id: string, name: string, subtitle: string, price: number, listPrice: number, unit: string, kilograms: number, origin: string, about: string,
];

/** Goods that stand together: one category, one shop, one brand. */
export interface Shelf {
  /**
   * Must equal a name in `categories`, or the lookup of its id finds nothing.
   */
  category: string;
  shop: string;
  brand: string;
  /** How long it keeps or is guaranteed: a fact that all of them show. */
  keeps: [name: string, text: string];
  isGift?: boolean;
  /** Pictures are found by id: pictures/goods/<id>-1.webp and so on. */
  goods: Goods[];
}

/**
 * The order counts: ids and sort numbers come from the positions of keys and children.
 */
const categories: Record<string, string[]> = {
  茶饮蜂蜜: ['养生茶饮', '蜂蜜蜂胶'],
  营养补充: ['维生素矿物质'],
  滋补养护: ['坚果果干', '参茸滋补', '家用护理', '会员礼盒'],
};

/** What lists show first: something of everything. */
const shopWindow = ('SP1101 SP3204 SP1202 SP3101 SP1129 SP2105 SP3401 SP3310 SP1128 SP1207 '
  + 'SP3106 SP1134 SP3201 SP1132 SP2101 SP3305 SP1103 SP3105 SP3209 SP1118').split(' ');

/** Curated goods, best first. */
const curated = ('SP3204 SP1205 SP1104 SP3201 SP1207 SP3101 SP1133 '
  + 'SP3206 SP1128 SP2105 SP3310 SP3203 SP1111 SP3402').split(' ');

/** Promotion prices, in yuan. */
const promotions = { SP1132: 149, SP1134: 22.9, SP3209: 298, SP3310: 139 };

/** One of each situation that pages must show well. */
const special: Record<string, Record<string, any>> = {
  SP1109: { quantity: 0 },
  SP1125: { state: '已下架' },
  SP1102: { promotion_price: fen(79) },
  ...Object.fromEntries(Object.entries(promotions).map(([id, yuan]) => [id, { promotion_price: fen(yuan) }])),
  SP3204: { source_address: '/origins/SP3204' },
  SP1114: { introduction: '<p>大粒二棱大麦，两次烘焙。吃完火锅来一壶，解腻。</p><script>window.introductionRan = true</script>' },
  SP1101: { video: 'videos/longjing' },
  SP1202: { video: 'videos/honey' },
};

/**
 * Shows the second picture of the goods again inside the introduction; used for curated goods.
 */
const picture = (id: string) => `<p><img src="/file/public/static/preview?relativePath=sample/goods/${id}-2.webp"></p>`;

const services: [name: string, text: string][] = [
  ['正品保证', '每批到货都留样，假一赔三'],
  ['七天无理由退货', '未拆封的商品签收七天内可退'],
  ['破损包赔', '收到破损，拍照给客服即可补发'],
];

export function addGoods(scribe: Scribe) {
  const begin = scribe.at(360, '09:00');
  const categoryIds = new Map<string, string>();
  // The third group gets FL300 with sort 20, and its second child gets FL302 with sort 22. Steps
  // of ten leave room for nine children before the next group's numbers begin.
  Object.entries(categories).forEach(([name, children], first) => {
    [name, ...children].forEach((child, second) => {
      const id = `FL${first + 1}${String(second).padStart(2, '0')}`;
      // Position 0 is the group itself and has no parent. It enters the map before its children
      // ask for it.
      const parent = second ? categoryIds.get(name) : null;
      const icon = scribe.files(`categories/${id}`);
      categoryIds.set(child, id);
      scribe.write('category', null, begin, { id, parent, name: child, icon, sort: first * 10 + second, state: '启用' });
    });
  });

  const shelves = [...tea, ...honey, ...nutrition, ...nuts, ...tonics, ...care, ...gifts];
  // The position of a shelf sets the dates of its goods, so a new shelf in the middle shifts those
  // after it.
  shelves.forEach(({ category, shop, brand, keeps, isGift = false, goods }, shelf) => {
    goods.forEach(([id, name, subtitle, price, listPrice, unit, weight, origin, about], place) => {
      const pictures = scribe.files(`goods/${id}-1 goods/${id}-2`);
      // A video is a file path that must pass through `scribe.files`, so it is taken out; the rest
      // is spread last and wins over the computed values.
      const { video, ...more } = special[id] ?? {};
      // -1 when not curated. The first of the list scores 100, the fourteenth 87, and goods
      // outside it 0.
      const rank = curated.indexOf(id);
      // Place 5 gets 24 + 185 % 160 = 49 in stock, and the result stays between 24 and 183. The
      // first id of `shopWindow` sorts as 1; an absent one gives 0, which becomes null. Freight
      // goes by the ordinary price, not the promotion price.
      scribe.write('goods', null, scribe.at(300 - shelf * 20 - place, '09:00'), {
        id, shop, category: categoryIds.get(category), name, subtitle, brand, unit, weight, pictures,
        video: video && scribe.files(video), introduction: `<p>${about}</p>${rank < 0 ? '' : picture(id)}`,
        price: fen(price), list_price: fen(listPrice), quantity: 24 + (place * 37) % 160, state: '已上架',
        sort: shopWindow.indexOf(id) + 1 || null, score: rank < 0 ? 0 : 100 - rank,
        freight: price < 40 ? fen(6) : 0, delivery_period: '2', carrier_note: '偏远地区约多两天', is_gift: isGift, ...more,
      });
      // 0.25 becomes 250 克, while 1 stays 1 千克. Rounding removes the tail that floating point can
      // leave.
      const weightText = weight < 1 ? `${Math.round(weight * 1000)} 克` : `${weight} 千克`;
      const facts = [['产地', origin], ['净重', weightText], keeps, ...(id === 'SP1101' ? [['等级', '特级']] : [])];
      const kinds = { 规格: facts, 服务: services };
      // Numbering restarts at 1 for each kind.
      for (const [kind, list] of Object.entries(kinds)) {
        list.forEach(([fact, text], sort) => {
          scribe.write('goods_fact', null, begin, { goods: id, kind, name: fact, text, sort: sort + 1 });
        });
      }
    });
  });
}

const banners: [place: string, shop: string | null, picture: string][] = [
  ['首页', null, 'banners/spring-tea'],
  ['首页', null, 'banners/honey'],
  ['首页', null, 'banners/nuts'],
  ['首页', null, 'banners/gifts'],
  ['团购', null, 'banners/group-buy'],
  ['臻选', null, 'banners/curated'],
  ['店铺', 'DP000001', 'banners/spring-tea'],
  ['店铺', 'DP000001', 'banners/gifts'],
  ['店铺', 'DP000002', 'banners/curated'],
  ['店铺', 'DP000003', 'banners/nuts'],
];

export function addBanners(scribe: Scribe) {
  banners.forEach(([place, shop, picture], index) => {
    // One count runs through all places, so the shop banners carry 7 to 10.
    scribe.write('banner', null, scribe.at(30), { place, shop, pictures: scribe.files(picture), sort: index + 1, shown: true });
  });
}
