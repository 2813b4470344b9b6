import { b91YgOGT } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/GouWuChe';
import { nested, view } from '#/server/core/view';

/** The shops in the cart; one is ticked when all its lines are. */
const cartShops = `select cart_line.owner, cart_line.owner SYS_FOPERATOR, shop.id FshopId, shop.name Fname,
    min(ticked) FshopCheck, min(cart_line.written) minTime, min(cart_line.written) SYS_FWRITETIME
  from cart_line join goods on goods.id = goods join shop on shop.id = goods.shop
  group by cart_line.owner, shop.id`;

export const views = [
  view(b91YgOGT, { member: cartShops }, { order: 'it.minTime' }),
  view(nested(b91YgOGT, 'lUH2GkSF', 'FshopId'), { member: 'cart_line', D1: 'goods', NM: 'level' }),
];
