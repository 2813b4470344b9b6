/*
 * Writes invoices for the three oldest received and paid orders of u1, each with one line that
 * ties it to its order.
 */
import type { Scribe } from '#/server/sample/scribe';

const person = { header_type: '个人/非企业单位', header: '张三' };
const company = { header_type: '企业单位', header: '三人行商贸有限公司', tax_number: '91310000MA1K00001X' };

/** Two wait for their invoice and one has it; the member's other paid orders can still be invoiced. */
export function addInvoices(scribe: Scribe) {
  // By position, oldest order first; with fewer orders the later states go unused.
  const states = ['已出票', '等待出票', '等待出票'];
  const orders = scribe.hand('u1').rows(
    `select number, wallet_part + online_part amount from goods_order
     where owner = :member and state = 4 and payment is not null order by written limit 3`,
  );
  orders.forEach(({ number: source, amount }, index) => {
    // The oldest order is invoiced 20 days back, the next two 2 days and 1 day back.
    const time = scribe.at(index ? 3 - index : 20, '13:30');
    // The first invoice goes to the company with its tax number, the others to the person.
    const header = index ? person : company;
    const invoice = scribe.write('invoice', 'u1', time, {
      amount, kind: '电子普通发票', content: '商品卡明细', ...header, email: 'zhangsan@example.com', state: states[index],
    });
    scribe.write('invoice_line', 'u1', time, { source, invoice });
  });
}
