/*
 * Writes the gift card designs and the cards that members have sent each other. A card refers to
 * its design by number, is paid for by the buyer through payFor, and in state 3 also credits the
 * recipient's ledger. Buyers and recipients must exist already.
 */
import { payFor } from '#/server/sample/purchases';
import { fen, type Scribe } from '#/server/sample/scribe';

/**
 * The space at the end of the first part matters: without it the split would join the two names
 * where the strings meet.
 */
const birthdays = ('生日快乐 又长一岁 岁岁平安 好事发生 今天你最大 慢慢长大 一岁一礼 天天开心 甜甜的一岁 吹蜡烛啦 愿望成真 闪闪发光 花开有时 温柔以待 '
  + '心想事成 平安喜乐 万事从宽 去看海吧 好好吃饭 早睡早起 日日是好日 长命百岁 寿比南山 福气满满 生日这天').split(' ');

type Design = [theme: string, name: string, picture: string, faceValues: string, recommended: boolean];

/**
 * Cards count these designs from 1: 1 to 3 are for elders, 4 to 28 the 25 birthday names, 29 the
 * thanks. A design added before the end shifts the later ones and changes what the cards point to.
 * The birthday names share six pictures in turn, so the seventh has birthday-1 again.
 */
const designs: Design[] = [
  ['孝敬长辈', '福寿安康', 'cards/elders-1', '200|500|1000|自定义', true],
  ['孝敬长辈', '常回家看看', 'cards/elders-2', '100|300|600', true],
  ['孝敬长辈', '喝杯热茶', 'cards/elders-3', '88|188|388|888', false],
  ...birthdays.map((name, index): Design => ['生日祝福', name, `cards/birthday-${index % 6 + 1}`, '100|200|500|自定义', index < 2]),
  ['感谢TA', '谢谢你一直都在', 'cards/thanks-1', '50|100|200', true],
];

type Card = [buyer: string, recipient: string, design: number, yuan: number, state: number, daysAgo: number, words: string, voice?: string];

const cards: Card[] = [
  ['u2', 'u1', 4, 200, 3, 60, '生日快乐，今年也要多喝水多走路。'],
  ['u2', 'u1', 6, 100, 2, 9, '上次的茶很好喝，换我请你。', 'voices/birthday'],
  ['u3', 'u1', 29, 50, 2, 6, '谢谢你帮我照看那几盆薄荷。', 'voices/thanks'],
  ['u2', 'f3', 5, 100, 3, 58, '又长一岁，平平安安。'],
  ['u2', 'f7', 7, 100, 3, 55, '好事都排着队来。'],
  ['u2', 'f12', 8, 200, 2, 40, '今天你最大，蛋糕多吃一块。'],
  ['u2', 'f3', 1, 500, 3, 35, '给叔叔阿姨的，注意身体。'],
  ['u2', 'f7', 29, 100, 2, 30, '谢谢你的笔记。'],
  ['u2', 'f12', 2, 300, 2, 24, '替我问伯母好。'],
  ['u2', 'f3', 10, 100, 2, 18, '甜甜的一岁。'],
  ['u2', 'f7', 29, 50, 2, 12, '请你喝下午茶。'],
  ['u2', 'f12', 12, 200, 2, 8, '愿望成真。'],
  ['u1', 'f1', 3, 188, 2, 11, '外婆说上次的红枣好吃，这张给她慢慢挑。', 'voices/elders'],
];

export function addGiftCards(scribe: Scribe) {
  // Takes a position counted from 1, as the cards do: 4 gives LPK0004, the first birthday design.
  const number = (index: number) => `LPK${String(index).padStart(4, '0')}`;
  designs.forEach(([theme, name, picture, face_values, recommended], index) => {
    scribe.write('card_design', null, scribe.at(200), {
      number: number(index + 1), name, theme, face_values, picture: scribe.files(picture), recommended, state: '启用',
    });
  });
  for (const [buyer, recipient, design, yuan, state, days, words, voice] of cards) {
    const time = scribe.at(days, '12:10');
    const value = fen(yuan);
    const card = scribe.write('gift_card', buyer, time, {
      design: number(design), recipient, value, words, voice: voice && scribe.files(voice), state,
    });
    // The card is written before its payment, which needs the card as source; the update then
    // links the card back to the payment.
    const { payment } = payFor(scribe, buyer, time, '礼品卡', card, value, '微信');
    scribe.hand(buyer).run('update gift_card set payment = :payment where number = :card', { payment, card });
    // Cards below state 3 are paid for but bring the recipient no ledger entry.
    if (state < 3) continue;
    // The credit comes a day after the purchase and for the full value: the card of 200 yuan
    // bought 60 days ago is credited 59 days ago.
    scribe.write('ledger', recipient, scribe.at(days - 1, '08:20'), { reason: '礼品卡', source: card, unit: 'fen', amount: value });
  }
}
