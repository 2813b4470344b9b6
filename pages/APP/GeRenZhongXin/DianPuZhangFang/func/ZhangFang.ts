import { AppConfig } from '#/framework/core/config';
import { UsUtils } from '#/framework/core/session';
import type { RowOf } from '#/framework/data/entity';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { messageOf } from '#/pages/shared/server/messageOf';
import type { OpenedShops } from '../dataset/WoDeDianPu';
import type { Told } from './ZhangFangRiXiaoShouE';

export type Shop = RowOf<typeof OpenedShops, 'Fid'>;

/**
 * `chosen` is the id of the shop that the owner has chosen; before that the first one is shown. `shown` is the address of
 * the figures that have loaded.
 */
export type Accounts = PageWith<{ state: { chosen?: string; shown?: string } }>;

/** Where a press on each figure leads: to the orders behind it, or to the goods. */
const ways: Record<string, `MbPushData_${string}`> = {
  日订单: 'MbPushData_XI5SN2iG', 订单量: 'MbPushData_XI5SN2iG',
  日订单金额: 'MbPushData_FT5gJWdP', 订单量金额: 'MbPushData_FT5gJWdP',
};

export default handlers<Accounts>({
  onMessage_aO4Y3RT4(event) {
    const { title, shopid, startTime, endTime } = messageOf(event, AppConfig.serverUrl);
    const way = Object.hasOwn(ways, title) && ways[title];
    return way && this[way].push<Told>({ Fshopip: shopid, startTime, endTime });
  },
});

/** The address of the server's page with a shop's figures. The login token tells the server who the owner is. */
export const booksOf = (shop?: Shop) =>
  `${AppConfig.serverUrl}/pelv/APP/GeRenZhongXin/DianPuZhangFang/func/ZhangFang.func?pn=${AppConfig.projectName}`
  + `&access_token=${UsUtils.lgToken ?? ''}&forceCookie=true&shopid=${shop?.Fid ?? ''}`;
