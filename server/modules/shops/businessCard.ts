import type { FastifyInstance, FastifyRequest } from 'fastify';
import { toBuffer } from 'qrcode';
import type { Call } from '#/server/core/call';
import { guest } from '#/server/core/operation';
import { isUnderReview } from '#/server/modules/shops/shops';

/** The shop on a card. Until it has passed its review only the owner sees it. */
const findShop = (call: Call, shop: unknown) =>
  call.row(`select * from shop where id = :shop and (owner = :member or not ${isUnderReview})`, { shop });

export const operations = {
  '/koroute/interface/getshopname.do': guest((call, { shopid }) => {
    const shop = findShop(call, shopid);
    return { dataPack: shop ? [{ Fname: shop.name, Fmsg: shop.state === '关闭' ? '店铺暂停营业' : null }] : [] };
  }),
};

export function routes(server: FastifyInstance, callOf: (request: FastifyRequest) => Call) {
  /** A code that leads to the shop in the mini program. Phones ask for pictures without their sign-in. */
  server.get<{ Querystring: { shopid?: string } }>('/koroute/interface/getwechatshopqrcode.do', async (request, reply) => {
    const shop = findShop(callOf(request), request.query.shopid);
    if (!shop) return reply.code(404).send({ success: false, status: 404, msg: '店铺不存在' });
    const page = `pages/pelv/APP/ShouYe/view/DianPuXiangQing/DianPuXiangQing?shopId=${shop.id}`;
    return reply.type('image/png').send(await toBuffer(page, { width: 448, margin: 1 }));
  });
}
