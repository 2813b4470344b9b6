import { InstalmentPeriods } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/FenQiMingXi';
import { MemberLevels } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/HuiYuanDengJi';
import { ClubGoods } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/HuiYuanZhongXin';
import { LevelRules } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/KaiTongHuiYuan';
import type { Call } from '#/server/core/call';
import { page } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { onSale, ownPrice } from '#/server/core/rules';
import { view } from '#/server/core/view';
import { pay, paymentState, whenPaid } from '#/server/modules/paying/payments';

interface LevelPrice {
  /** Paid at once … */
  all: number;
  /** … or in each month of a plan. */
  month: number;
}

/** By level, in fen. */
export const prices: Record<string, LevelPrice> = {
  1: { all: 1000000, month: 45000 }, 2: { all: 2000000, month: 90000 }, 3: { all: 3000000, month: 135000 },
};

const months = 24;

/** The same day `count` months later, or the last day of a shorter month. */
export function monthsLater(time: string, count: number) {
  const [year, month, day] = time.slice(0, 10).split('-').map(Number);
  const last = new Date(Date.UTC(year, month + count, 0)).getUTCDate();
  return new Date(Date.UTC(year, month - 1 + count, Math.min(day, last))).toISOString().slice(0, 10) + time.slice(10);
}

/** The periods of a plan. Each brings its `quota` to spend: an equal part of what the level costs at once. */
export function periodsOf({ all, month: amount }: LevelPrice, start: string) {
  const quota = Math.floor(all / months);
  return Array.from({ length: months }, (_, index) => ({
    period: index + 1, due: monthsLater(start, index), amount, fee: amount - quota, quota,
  }));
}

/** Stands in all payments by which a member opens a level: so a new one takes the place of the last. */
const openingOf = ({ member }: Call) => `KT${member}`;

/** Gives the member a level for two years, and ends his former plan. Open payments for any level are closed. */
export function grantLevel(call: Call, level: number, plan: string | null = null) {
  call.run(`update payment set state = 'closed', message = '会员等级已变更'
    where owner = :member and purpose = '会员' and state = 'open'`);
  call.run(
    `update member set level = :level, instalment_plan = :plan,
       membership_from = :now, membership_until = datetime(:now, '+2 years', 'floor') where id = :member`, { level, plan },
  );
}

/** Pages name the last day of a membership: it ends with that day. */
export function due(call: Call) {
  call.run('update member set level = 0, instalment_plan = null where level > 0 and membership_until < date(:now)');
}

const byInstalments = '开通分期';

/** What a higher level costs the member: the price at once, or the first period of a plan. */
function openingFor(call: Call, level: string, operate: string) {
  const price = Object.hasOwn(prices, level) && prices[level];
  if (!price) throw refuse('会员级别有误');
  if (call.row('select level from member where id = :member').level >= Number(level)) throw refuse('已是会员');
  const inParts = operate === byInstalments;
  return { items: [openingOf(call), level, ...(inParts ? [operate] : [])], amount: inParts ? price.month : price.all };
}

/** The earliest period that is not paid, or all of them. `seen` is how many unpaid ones the page showed. */
function restOf(call: Call, level: string, operate: string, seen = '') {
  const unpaid = call.rows(
    `select plan || ':' || period item, amount from instalment where level = :level and paid_at is null
       and plan = (select instalment_plan from member where id = :member) order by period`, { level },
  );
  if (!unpaid.length) throw refuse('没有待付的分期，请刷新后再看');
  // A period was paid on another phone meanwhile: this payment would be for the next one.
  if (seen && Number(seen) !== unpaid.length) throw refuse('分期已有变化，请核对后再支付');
  const chosen = operate === '分期续费' ? unpaid.slice(0, 1) : unpaid;
  return { items: chosen.map(({ item }) => item), amount: chosen.reduce((sum, { amount }) => sum + amount, 0) };
}

whenPaid('会员', (call, { number, paid_for, online_part }) => {
  const items = paid_for.split(',');
  const credit = (amount: number) => call.insert('ledger', { reason: '充值', source: number, unit: 'fen', amount });
  const settlePeriods = (settled: string[]) => {
    const named = { settled: JSON.stringify(settled), number };
    const those = "where paid_at is null and plan || ':' || period in (select value from json_each(:settled))";
    const { quota } = call.row(`select sum(quota) quota from instalment ${those}`, named);
    call.run(`update instalment set paid_at = :now, payment = :number ${those}`, named);
    credit(quota);
  };
  if (items[0] !== openingOf(call)) return settlePeriods(items);

  const [, level, inParts] = items;
  const plan = inParts ? call.number('instalment', 'plan') : null;
  grantLevel(call, Number(level), plan);
  if (!plan) return void credit(online_part);
  for (const period of periodsOf(prices[level], call.now)) call.insert('instalment', { plan, level: Number(level), ...period });
  settlePeriods([`${plan}:1`]);
});

export const operations = {
  'ShouYe kthy create_kthy_payorder': page((call, { Flevel, operate, payType, Fmoney, unpaid }) => {
    const continues = ['分期续费', '一次性支付'].includes(operate);
    const order = (continues ? restOf : openingFor)(call, String(Flevel), operate, unpaid);
    if (Math.round(Number(Fmoney) * 100) !== order.amount) throw refuse('支付金额有误，请刷新后再试');
    return pay(call, { purpose: '会员', title: continues ? '会员分期' : '开通会员', payType, ...order });
  }),

  'ShouYe kthy checkPayState': page((call, { FNUMBER }) => paymentState(call, FNUMBER)),
};

export const views = [
  view(LevelRules, { all: 'level' }, { order: 'it.grade' }),
  view(MemberLevels, { all: 'level', '4D': 'wallet' }, {
    order: 'it.grade',
    columns: {
      sql_typeInfo: `case {sql_type} when '当前等级' then '有效期至' || substr({FmemberEndTime_4D}, 1, 10)
        when '已达到' then '您已享有更高等级' else '累计充值满' || (it.threshold / 100) || '元可升级' end`,
    },
  }),
  view(ClubGoods, { all: 'goods' }, { where: onSale, order: 'it.score desc', columns: { Fmoney: ownPrice() } }),
  view(InstalmentPeriods, { member: 'instalment' }, {
    order: 'it.plan, it.period',
    columns: { sqlShow: "'0'", FisPay: 'it.paid_at is not null' },
  }),
];
