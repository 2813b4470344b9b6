import type { Scribe } from '#/server/sample/scribe';

/** Two wait for their invoice and one has it; the member's other paid orders can still be invoiced. */
export function addInvoices(scribe: Scribe) {
  const states = ['已出票', '等待出票', '等待出票'];
  const orders = scribe.hand('u1').rows(
    'select number, wallet_part + online_part amount from goods_order where owner = :member and state = 4 and payment is not null order by written limit 3',
  );
  orders.forEach(({ number: source, amount }, index) => {
    const call = scribe.hand('u1', scribe.at(index ? 3 - index : 20, '13:30'));
    const number = call.number('invoice');
    const header = index ? { header_type: '个人', header: '张三' } : { header_type: '企业', header: '三人行商贸有限公司', tax_number: '91310000MA1K00001X' };
    call.insert('invoice', { number, amount, kind: '电子发票', content: '商品明细', ...header, email: 'zhangsan@example.com', state: states[index] });
    call.insert('invoice_line', { source, invoice: number });
  });
}
