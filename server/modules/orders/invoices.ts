/*
 * Members apply here for invoices over paid orders and gift cards. Saving a whole invoice runs
 * `apply`, which starts it at zero, and then `cover` for its lines, which adds what was really
 * paid for each. When a payment is given back, `leaveInvoice` takes the sum off again, as long as
 * the invoice is still waiting. The move at the end issues a waiting invoice, after which its sum
 * stays as it is.
 */
import { InvoiceablePayments, Invoices, InvoiceSelection } from '#/pages/APP/GeRenZhongXin/FaPiaoShenQing/dataset/FaPiaoShenQing';
import { InvoiceLines, WholeInvoices } from '#/pages/APP/GeRenZhongXin/FaPiaoShenQing/dataset/KaiFaPiao';
import type { Call } from '#/server/core/call';
import { refuse } from '#/server/core/refusal';
import { nested, view, type Change } from '#/server/core/view';

/** Paid orders and gift cards, each with the state of its invoice. */
const paid = `select it.*, coalesce(invoice.state, '') Fstate from (
    select owner, rowid, number FNUMBER, (wallet_part + online_part) / 100.0 Fmoney, null Fimg, null FuserName,
      written SYS_FWRITETIME, 0 Ftype
    from goods_order where state between 2 and 4 and payment is not null
    union all
    select owner, rowid, number, value / 100.0, (select picture from card_design where number = design),
      (select name from member where id = gift_card.owner), written, 1
    from gift_card where state > 1
  ) it
  left join invoice_line on source = FNUMBER left join invoice on invoice.number = invoice_line.invoice`;

/**
 * The amount has to start at 0 because `cover` adds to it line by line. An invoice without lines
 * is refused, as it would stay at zero.
 */
function apply({ values, sent }: Change) {
  if (!sent.BoymeRWV?.data?.length) throw refuse('请选择开票数据！');
  if (values.header_type === '企业单位' && !values.tax_number) throw refuse('"税号"不能为空');
  Object.assign(values, { amount: 0, kind: '电子普通发票', state: '等待出票' });
}

/** An order or gift card joins an invoice. The invoice grows by what was paid for it, whatever sum the page sends. */
function cover({ values }: Change, call: Call) {
  // The lookup is bound to the member and to paid sources, so a foreign, unpaid or unknown number
  // gives no row and is refused.
  const order = call.row(`select Fmoney, Fstate from (${paid}) where owner = :member and FNUMBER = :source`, values);
  if (!order || !values.invoice) throw refuse('订单不能开票');
  // An empty state means that no invoice covers the source yet.
  if (order.Fstate) throw refuse('订单已申请开票，请勿重复提交');
  // `Fmoney` is a fraction of 100 and the amount is in cents. Rounding removes what floating point
  // leaves over, so 10.1 adds exactly 1010.
  call.run('update invoice set amount = amount + round(:Fmoney * 100) where number = :invoice', { ...values, ...order });
}

/** Takes what is paid back off its invoice, unless that has been issued. An invoice that covers nothing more is deleted. */
export function leaveInvoice(call: Call, source: string, paid: number) {
  // `paid` is a sum in cents here and hides the query of the same name. An issued invoice does not
  // match, so neither its line nor its amount changes.
  const invoice = call.row(
    `select it.* from invoice it join invoice_line line on line.invoice = it.number
     where line.source = :source and it.state = '等待出票'`, { source },
  );
  if (!invoice) return;
  // The line must go before the rest are read, or the invoice would never count as empty.
  call.run('delete from invoice_line where source = :source', { source });
  const left = call.rows('select source from invoice_line where invoice = :number', invoice);
  const covers = (prefix: string) => left.some((line) => line.source.startsWith(prefix));
  // The content is rebuilt from the lines that remain: with a gift card and an order left it reads
  // "礼品卡/商品卡明细", with orders alone "商品卡明细".
  const content = [covers('LPKDD') && '礼品卡', covers('DDDH') && '商品卡明细'].filter(Boolean).join('/');
  if (left.length) call.update('invoice', invoice.guid, { amount: invoice.amount - paid, content });
  else call.run('delete from invoice where guid = :guid', invoice);
}

/**
 * The `insert` lists name the fields accepted from the page. Sum and state are not among them, so
 * they come from the rules.
 */
export const views = [
  view(InvoiceablePayments, { member: paid }, { order: '{SYS_FWRITETIME} desc, {FNUMBER} desc', signIn: true }),
  view(nested(InvoiceablePayments, 'NQeRNGFE', 'FNUMBER'), { member: 'order_line' }, { order: 'it.rowid' }),
  view(InvoiceSelection, { one: "select 0 FAMOUNT, 0 FCOUNT, '' FNOTE" }),

  view(Invoices, { member: 'invoice' }, { signIn: true }),
  view(WholeInvoices, { member: 'invoice' }, {
    writes: { insert: 'Fcontent FheaderType Fheader FtaxNum Femail', rule: apply },
  }),
  view(InvoiceLines, { member: 'invoice_line' }, {
    order: 'it.rowid',
    columns: {
      FNUMBER_1G: 'it.source',
      Fstate_1G: '(select state from goods_order where number = it.source)',
      SYS_FWRITETIME_1G: `coalesce((select written from goods_order where number = it.source),
        (select written from gift_card where number = it.source))`,
    },
    writes: { insert: 'ForderNo', rule: cover },
  }),
];

export const moves = {
  invoice(call: Call, { key, to }: any) {
    const invoice = call.row('select * from invoice where number = :key', { key });
    // Issuing is the single step allowed. An unknown number gives no row and is refused in the
    // same way.
    if (invoice?.state !== '等待出票' || to !== '已出票') throw refuse('发票不能这样流转');
    call.update('invoice', invoice.guid, { state: to });
  },
};
