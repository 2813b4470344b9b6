/*
 * Serves a single chat page that answers a fixed set of questions. The questions, the styles and
 * the browser script are put together as text when the module loads, routes wraps them in the
 * page's elements, and the same body goes out on every request. What concerns the member happens
 * in the browser: the script reads host and token from the address, fetches the name for the
 * greeting, and adds a question with its answer to the conversation when its button is clicked.
 */
import type { FastifyInstance } from 'fastify';
import { webPage } from '#/server/core/webPage';

/**
 * The order here is the order of the buttons on the page.
 */
const questions: [question: string, answer: string][] = [
  ['什么时候发货？', '付款后 24 小时内发出。在“我的订单”里打开订单，可以看到物流。'],
  ['怎么退货？', '在“我的订单”里打开订单，点“申请售后”。审核通过后，按页面上的地址寄回即可。'],
  ['优惠券为什么用不了？', '请看优惠券上的有效期、最低金额和适用的商品。一个订单只能用一张。'],
  ['怎么开发票？', '在“我的”里点“开票”，选好订单，填写抬头，电子发票会发到您的邮箱。'],
];

/**
 * The 88px below the content keep it clear of the fixed close button, which takes up 16 + 48 =
 * 64px at the bottom and so leaves a gap of 24px.
 */
const look = `
  * { box-sizing: border-box; }
  body { padding: 16px 16px 88px; background: #f5f5f7; color: #222; }
  p { width: fit-content; max-width: 85%; margin: 0 0 12px; padding: 10px 14px; border-radius: 12px; background: white; }
  p.asked { margin-left: auto; background: #7948ea; color: white; }
  button { display: block; min-height: 44px; padding: 0 14px; border: 0; border-radius: 12px; font: inherit; }
  #questions button { margin-bottom: 8px; background: white; color: #7948ea; }
  #close { position: fixed; right: 16px; bottom: 16px; left: 16px; width: calc(100% - 32px); height: 48px; background: white; }`;

/** The page's script. It knows the member by the token in the address, as the real site does, and tells the app to close it. */
const script = `
  const questions = ${JSON.stringify(questions)};
  const place = (id, name, text) => {
    const element = document.createElement(name);
    element.textContent = text;
    return document.getElementById(id).appendChild(element);
  };
  const say = (text) => place('words', 'p', text).scrollIntoView({ block: 'end' });

  for (const [question, answer] of questions) {
    place('questions', 'button', question).onclick = () => {
      place('words', 'p', question).className = 'asked';
      say(answer);
    };
  }
  document.getElementById('close').onclick = () =>
    window.ReactNativeWebView.postMessage(JSON.stringify({ method: 'close' }));

  const { host, token } = JSON.parse(new URLSearchParams(location.hash.split('?')[1]).get('data') ?? '{}');
  const greet = (name) => say(name ? name + '，您好！请问有什么可以帮您？' : '您好！请问有什么可以帮您？');
  if (!token) greet();
  else fetch(host + '/sys/user/detail', { method: 'POST', headers: { token } })
    .then((reply) => reply.json())
    .then(({ dataPack }) => greet(dataPack?.fusername), () => greet());`;

/** Stands in for the online-service site. */
export function routes(server: FastifyInstance) {
  // The script looks up the ids words, questions and close as soon as it is parsed, so it has to
  // stand after these three elements.
  const body = `<div id="words"></div>
<div id="questions"></div>
<button id="close">结束咨询</button>
<script>${script}</script>`;
  // The script's parameters stand behind the # of the address, which browsers do not send, so
  // there is nothing to read from the request here.
  server.get('/customer-service/', (_request, reply) =>
    reply.type('text/html; charset=utf-8').send(webPage({ title: '在线客服', look, body })));
}
