import { later } from '#/server/core/clock';
import type { Scribe } from '#/server/sample/scribe';

const flow = { flow: '退卡审批', model: 'pelv/APP/GeRenZhongXin/TuiKaShenQing/view/TuiKaShenQing', version: '1' };
const steps = ['提交申请', '门店确认', '财务复核'];

/** How far each order has come: the step that waits for u1, -1 when it went on to a colleague, or all steps. */
type Order = [creator: string, days: number, waitsAt: number, words: string];

const orders: Order[] = [
  ...Array.from({ length: 12 }, (_, index): Order => [`f${index + 1}`, index + 1, 1 + (index % 2), '资料已核对，请处理']),
  ['f13', 14, -1, '已确认，转财务'],
  ['f14', 16, -1, '已确认，转财务'],
  ['u2', 30, steps.length, '金额无误，已打款'],
];

/** Twelve wait for u1, two went on to the next colleague, one is complete. */
export function addTasks(scribe: Scribe) {
  orders.forEach(([creator, days, waitsAt, words], index) => {
    const order_number = `TK${scribe.at(days).slice(2, 10).replaceAll('-', '')}${String(index + 1).padStart(5, '0')}`;
    const start = scribe.at(days, '09:40');
    const passedOn = waitsAt < 0;
    const last = passedOn ? 2 : Math.min(waitsAt, steps.length - 1);
    for (let step = 0; step <= last; step++) {
      const time = later(start, step * 5400);
      const done = waitsAt === steps.length || step < last;
      const owner = step === 0 ? creator : (passedOn && step === 2) || (waitsAt === 2 && step === 1) ? 'u5' : 'u1';
      scribe.write('task', owner, time, {
        id: `RW${String(index + 1).padStart(4, '0')}${step + 1}`, order_number, ...flow, step: steps[step], creator,
        state: waitsAt === steps.length ? 'tsFinished' : 'tsProcessing', stage: done ? 'processed' : null,
        finished_at: done ? later(time, 3600) : null, words: done ? (step ? words : '提交退卡申请') : null,
      });
    }
  });
}
