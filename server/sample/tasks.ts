/*
 * Writes sample purchase requests and the approval tasks they have passed through. Each request's
 * number is shared by its flow_order row and its tasks, so the request is written first. Then
 * follows one task per person who has had it in hand, dated step by step from the start.
 */
import { later } from '#/server/core/clock';
import { flows } from '#/server/sample/flows';
import { fen, type Scribe } from '#/server/sample/scribe';

const [[model, { version, steps }]] = Object.entries(flows);

/**
 * Matched with orders by index, 15 of each: another order needs another wish, or its destructuring
 * fails. Money is in yuan until fen converts it.
 */
const wishes: [name: string, amount: number, money: number, note: string][] = [
  ['玻璃茶壶', 6, 480, '试饮台的旧茶壶有两只缺了口'], ['血压计', 2, 598, '会员日免费测量'], ['保温水壶', 4, 316, '休息区添置'],
  ['礼品袋', 500, 450, '中秋礼盒配套'], ['电子秤', 1, 269, '散装坚果称重'], ['遮阳伞', 3, 690, '门口排队时用'],
  ['试吃小碟', 200, 160, '周末试吃活动'], ['急救箱', 1, 128, '店里的已过期'], ['竹制货架', 2, 760, '摆放新到的花草茶'],
  ['条码扫描枪', 2, 520, '收银台更换'], ['茶课教材', 30, 540, '六大茶类入门班'], ['加湿器', 1, 239, '滋补品柜台防干燥'],
  ['展示冰柜', 1, 3280, '存放鲜炖燕窝'], ['会员手册', 300, 900, '新版权益说明'], ['体脂秤', 2, 398, '健康角'],
];

/** How far each has come: who has taken the steps after the first, and for whom the next one waits. */
type Order = [creator: string, days: number, taken: string[], waits?: string];

const orders: Order[] = [
  ...Array.from({ length: 12 }, (_, index): Order => [`f${index + 1}`, index + 1, index % 2 ? ['u5'] : [], 'u1']),
  ['f13', 14, ['u1'], 'u5'],
  ['f14', 16, ['u1'], 'u5'],
  ['u2', 30, ['u1', 'u5']],
];

/** Twelve wait for u1, two went on to a colleague, one is complete. */
export function addTasks(scribe: Scribe) {
  orders.forEach(([creator, days, taken, waits], index) => {
    const start = scribe.at(days, '09:40');
    const [name, amount, money, note] = wishes[index];
    const order_number = scribe.write('purchase_request', creator, start, { name, amount, money: fen(money), note });
    scribe.write('flow_order', creator, start, { number: order_number, model, version });
    // The place in this list is the step. For f2 it reads f2, u5, u1: two finished tasks and an
    // open one for u1. Without waits the last entry is undefined and skipped before steps is asked
    // for its name.
    [creator, ...taken, waits].forEach((owner, step) => {
      if (!owner) return;
      const time = later(start, step * 5400);
      const fdescription = step ? '同意' : '请审批';
      scribe.write('task', owner, time, {
        order_number, step: steps[step].name,
        ...(owner !== waits && { finished_at: later(time, 3600), handled: JSON.stringify({ method: 'flowOut', fdescription }) }),
      });
    });
  });
}
