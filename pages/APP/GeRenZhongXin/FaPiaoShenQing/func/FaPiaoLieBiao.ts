/*
 * Turns the rows ticked in the list into the application for one invoice. The list itself holds
 * the selection; `chosenOf` reads it afresh each time, for the sum in the foot as well as for the
 * push to the form.
 */
import type { NestedRowOf, RowOf } from '#/framework/data/entity';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { sumMoney } from '#/pages/shared/paying/sumMoney';
import type { InvoiceablePayments } from '../dataset/FaPiaoShenQing';
import type { Told } from './KaiFaPiao';

export type Payment = RowOf<typeof InvoiceablePayments, 'FNUMBER' | 'Ftype'> & { NQeRNGFE: NestedRowOf<typeof InvoiceablePayments, 'NQeRNGFE'>[] };

export default handlers({
  /** Takes the marks away when further rows have come: the member chooses anew. */
  afterload_BYEdOYYV(_reply, _payments, { pageIndex }) {
    if (pageIndex > 1) this.MbListView_oRQLaxNX.unselectAll();
  },

  onSelectedStateChanged_oRQLaxNX() {
    // The sum and the "全选" tick are worked out while rendering, so without a redraw they would
    // keep their old values.
    this.redraw();
  },
});

/** "全选": all that have been loaded. */
export function chooseAll(page: MbComponent, isTicked: boolean) {
  const { MbListView_oRQLaxNX: list } = page;
  if (isTicked) list.selectAll();
  else list.unselectAll();
  page.redraw();
}

/** "去开票" */
export function invoice(page: MbComponent) {
  const payments = chosenOf(page);
  if (!payments.length) return refuse('请选择开票数据！');
  const FNUMBERS = payments.map(({ FNUMBER }) => `${FNUMBER},`).join('');
  // `FCOUNT` carries the sum of money, not a number of orders, and `Ftype` the invoice's content.
  // The form splits `FNUMBERS` at the commas and skips the empty piece after the last one.
  return page.MbPushData_ZHcxKkjk.push<Told>({ covered: { FCOUNT: sumOf(payments), Ftype: contentOf(payments), FNUMBERS } });
}

/**
 * Before the list has mounted there is nothing to ask, and the selection counts as empty.
 */
export const chosenOf = ({ MbListView_oRQLaxNX: list }: MbComponent): Payment[] => list?.getSelectedData() ?? [];

export const sumOf = (payments: Payment[]) => sumMoney(payments.map(({ Fmoney }) => Fmoney));

/**
 * Needs at least one payment, which `invoice` checks first: an empty list would count as all
 * cards. With one card among three payments, `cards` is 1, neither 3 nor 0, and the mixed wording
 * results.
 */
function contentOf(payments: Payment[]) {
  const cards = payments.filter(({ Ftype }) => Ftype === 1).length;
  if (cards === payments.length) return '礼品卡';
  return cards ? '礼品卡/商品卡明细' : '商品卡明细';
}
