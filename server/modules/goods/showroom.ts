/*
 * Serves the page `/3d`, on which up to twelve goods stand in a ring that turns under the finger.
 * The route picks the goods, gives each its angle and puts figures, styles and script into one
 * page. With a known shop the page also has buttons that add to the cart and lead to the checkout;
 * without one it only shows goods. In the browser, the script reads `token` and `shopid` from the
 * page's own address, so both must still be there when a button is pressed.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Call } from '#/server/core/call';
import { onSale } from '#/server/core/rules';
import { escapeHtml, webPage } from '#/server/core/webPage';

/**
 * Two variables carry the geometry: `--place` is the fixed angle of a figure and `--turn` the
 * angle of the whole ring, both in degrees. Each figure is first rotated and then pushed 360px
 * outwards, and in the other order they would not form a circle. The script adds a third of the
 * finger's movement, so 90 pixels turn the ring by 30 degrees, one place when it holds twelve
 * goods.
 */
const look = `
  html { height: 100%; }
  body { position: fixed; inset: 0; overflow: hidden; color: white; background: radial-gradient(#5b3a86, #1b1226); touch-action: none; }
  header, footer { position: absolute; z-index: 1; right: 16px; left: 16px; display: flex; align-items: center; justify-content: space-between; }
  header { top: 12px; }
  footer { bottom: 32px; }
  h1 { margin: 0; }
  button { min-height: 44px; padding: 0 20px; border: 0; border-radius: 22px; color: white; font: inherit; background: #8d00c4; }
  main { position: absolute; inset: 0; perspective: 900px; }
  .ring { position: absolute; top: 30%; left: 50%; transform: translateZ(-300px) rotateY(calc(var(--turn, 0) * 1deg)); transform-style: preserve-3d; }
  figure { position: absolute; box-sizing: border-box; width: 170px; margin: 0 -85px; padding: 8px; border-radius: 12px; color: #222; text-align: center; background: white; backface-visibility: hidden; transform: rotateY(calc(var(--place) * 1deg)) translateZ(360px); }
  img { display: block; width: 100%; border-radius: 8px; }`;

/** The page's script: it turns the ring of goods under the finger, and posts to the app what the visitor wants done there. */
const script = `
  const { searchParams: asked } = new URL(location);
  const say = (method) => window.ReactNativeWebView?.postMessage(JSON.stringify({ method }));
  let turn = 0;
  addEventListener('pointermove', ({ buttons, movementX }) => {
    if (buttons) document.querySelector('.ring').style.setProperty('--turn', turn += movementX / 3);
  });
  async function take(button, Fid) {
    const response = await fetch('/pelv/APP/DingDanGuanLi/GouWuChe/func/GouWuChe.func?ftype=1', {
      method: 'POST',
      headers: { 'content-type': 'application/json', token: asked.get('token') },
      body: JSON.stringify({ dotype: 'add', Fid, FshopId: asked.get('shopid'), Famount: 1 }),
    });
    const { success, msg } = await response.json();
    button.textContent = success ? '已加入' : msg;
  }`;

/**
 * The 3D site, which a mall would have elsewhere: the showroom of all shops, or with `shopid` one of them, in which
 * the member whose token comes along can shop.
 */
export function routes(server: FastifyInstance, callOf: (request: FastifyRequest) => Call) {
  server.get<{ Querystring: { shopid?: string } }>('/3d', (request, reply) => {
    const { shopid: id } = request.query;
    const call = callOf(request);
    // An id that belongs to no shop is treated like a missing one: the page falls back to the
    // showroom of all shops.
    const shop = id && call.row('select name from shop where id = :id', { id });
    // A shop shows all kinds of its goods on sale, the general showroom only those with a score.
    // Unlike the lists of the mall, both leave out what is sold out.
    const shown = call.rows(
      `select id, name, picture(thumbnail, pictures) picture from goods it
       where ${onSale} and quantity > 0 and ${shop ? 'shop = :id' : 'score > 0'} order by score desc, id limit 12`,
      { id },
    );
    // The goods share the full circle evenly: three stand at 0, 120 and 240 degrees, twelve are 30
    // degrees apart. Without goods the callback never runs, so nothing is divided by zero. The
    // cart button is left out without a shop, as its request sends the `shopid` of the address.
    const figures = shown.map(({ id: goods, name, picture }, index) => `
      <figure style="--place: ${(index * 360) / shown.length}">
        <img src="/file/static/preview?relativePath=${encodeURIComponent(picture ?? '')}" alt="" draggable="false">
        <figcaption>${escapeHtml(name)}</figcaption>
        ${shop ? `<button onclick="take(this, '${escapeHtml(goods)}')">加入购物车</button>` : ''}
      </figure>`);
    const title = shop ? shop.name : 'Lumeta云展厅';
    // The buttons call `say` and `take` by name, so both must stay global functions of the script.
    // Outside the app `say` finds no ReactNativeWebView and does nothing.
    const body = `<header><h1>${escapeHtml(title)}</h1><button onclick="say('close')">离开</button></header>
<main><div class="ring">${figures.join('')}</div></main>
${shop ? `<footer><span>左右滑动看看</span><button onclick="say('submitOrder')">去结算</button></footer>` : ''}
<script>${script}</script>`;
    return reply.type('text/html; charset=utf-8').send(webPage({ title, look, body }));
  });
}
