import { createHash } from 'node:crypto';
import { hashPassword } from '#/server/core/passwords';
import { fen, type Scribe } from '#/server/sample/scribe';

const stored = (password: string) => hashPassword(createHash('md5').update(password).digest('hex'));

/** id, name, phone, woman, what is special */
const people: [string, string, string, boolean, Record<string, any>?][] = [
  ['u3', '王五', '13800138003', false],
  ['u1', '张三', '13800138000', false, { invited_by: 'u3', service_contact: 'u5', birthday: '1990-05-12 00:00:00', email: 'zhangsan@example.com', tags: '早起,爱喝茶' }],
  ['u2', '李四', '13800138002', false, { payment_password: '123456' }],
  ['u4', '赵敏', '13812345678', true],
  ['u5', '陈静', '13800138005', true, { role: 'QYGLY', post: 'GW001', department: 'BM001', department_name: '门店部', company: 'QY001', company_name: '康源连锁' }],
  ['u6', '周琳', '13800138006', true],
  ['u7', '吴刚', '13800138007', false],
  ['u8', '孙悦', '13800138008', true],
  ['u9', '新人', '13800138009', false, { photo: null }],
];

/** Friends of the club, f1 to f30; women are marked. u1 invited the first 25. */
const club = ('安宁* 白桦 蔡文* 程诚 戴月* 方圆 高远 顾盼* 何田 胡杨 江雪* 柯岩 林晚* 罗成 马良 宁静* 潘安 钱多 任真* 沈默 '
  + '唐果* 韦唯* 夏天 谢晨* 许诺* 严谨 姚遥* 叶子* 郑重 邹游').split(' ');

const price = [0, 10000, 20000, 30000];
const monthly = [0, 450, 900, 1350];

/** How a club member pays for the level: nothing, so many monthly parts, or the card at once (24). */
const clubPlans = (number: number): [level: number, periods: number] =>
  number <= 10 || number > 25 ? [0, 0] : number <= 14 ? [1, 4] : number <= 18 ? [2, 5] : number <= 22 ? [3, 12] : [(number - 22), 24];

const monthsLater = (time: string, months: number) => {
  const date = new Date(Date.UTC(Number(time.slice(0, 4)), Number(time.slice(5, 7)) - 1 + months, 1));
  const last = new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + 1, 0)).getUTCDate();
  date.setUTCDate(Math.min(Number(time.slice(8, 10)), last));
  return date.toISOString().slice(0, 10) + time.slice(10);
};

/** Online money that arrived: the payment, and the same amount or a part of it in the wallet. */
export function payIn(scribe: Scribe, owner: string, time: string, purpose: '充值' | '会员', yuan: number, credited = yuan, paidFor?: string) {
  const call = scribe.hand(owner, time);
  const number = call.number('payment');
  call.insert('payment', { number, purpose, paid_for: paidFor ?? number, channel: '0', wallet_part: 0, online_part: fen(yuan), state: 'paid' });
  call.insert('ledger', { reason: '充值', source: number, unit: 'fen', amount: fen(credited) });
  return number;
}

/** The membership's price is money to spend: paid at once all of it, or the part of each month less its fee. */
function join(scribe: Scribe, owner: string, level: number, daysAgo: number, periods = 24, month = monthly[level], full = price[level]) {
  const start = scribe.at(daysAgo, '09:30');
  const call = scribe.hand(owner, start);
  const atOnce = periods === 24;
  const plan = atOnce ? null : call.number('instalment', 'plan');
  call.run('update member set level = :level, membership_from = :start, membership_until = :end, instalment_plan = :plan where id = :owner', {
    level, start, end: monthsLater(start, 24), plan, owner,
  });
  if (atOnce) return void payIn(scribe, owner, start, '会员', full);
  const quota = Math.floor(fen(full) / 24) / 100;
  for (let period = 1; period <= 24; period++) {
    const due = monthsLater(start, period - 1);
    const payment = period <= periods ? payIn(scribe, owner, due, '会员', month, quota, `${plan}:${period}`) : null;
    call.insert('instalment', {
      plan, period, level, due, amount: fen(month), fee: fen(month) - fen(quota), quota: fen(quota), payment, paid_at: payment && due,
    });
  }
}

export function addMembers(scribe: Scribe) {
  const password = stored('abc123');
  const add = (id: string, name: string, phone: string, woman: boolean, daysAgo: number, more: Record<string, any> = {}) => {
    const photo = scribe.files(`members/${id}`);
    const values: Record<string, any> = { id, name, phone, password, sex: woman ? 0 : 1, level: 0, photo, ...more };
    if (more.payment_password) values.payment_password = stored(more.payment_password);
    scribe.hand(id, scribe.at(daysAgo, '08:00')).insert('member', values);
  };
  people.forEach(([id, name, phone, woman, more], index) => add(id, name, phone, woman, id === 'u9' ? 0 : 760 - index * 10, more));
  club.forEach((name, index) => {
    const invited = index < 25 ? { invited_by: 'u1' } : {};
    add(`f${index + 1}`, name.replace('*', ''), `139000000${String(index + 1).padStart(2, '0')}`, name.endsWith('*'), 700 - index * 7, invited);
  });

  join(scribe, 'u2', 2, 100, 4);
  join(scribe, 'u3', 3, 420);
  join(scribe, 'u4', 1, 80);
  // An old trial plan. Its small odd parts show whether sums are counted in fen.
  join(scribe, 'u8', 1, 565, 19, 33.33, 768);
  club.forEach((_, index) => {
    const [level, periods] = clubPlans(index + 1);
    if (level) join(scribe, `f${index + 1}`, level, periods === 24 ? 200 : periods * 30 - 10, periods);
  });
}

/** Both ways, from the same moment on. */
export function addFriends(scribe: Scribe) {
  const pairs = [['u1', 'u2'], ...Array.from({ length: 20 }, (_, index) => ['u1', `f${index + 1}`]), ['u2', 'f3'], ['u2', 'f7'], ['u2', 'f12']];
  pairs.forEach(([one, other], index) => {
    const time = scribe.at(300 - index * 5, '20:15');
    scribe.hand(one, time).insert('friend', { friend: other });
    scribe.hand(other, time).insert('friend', { friend: one });
  });
}

/** A payout under review keeps its wallet frozen. */
export function addPayout(scribe: Scribe) {
  const call = scribe.hand('u8', scribe.at(1, '16:40'));
  const { balance } = call.row('select balance from wallet where id = :member');
  call.insert('payout', { number: call.number('payout'), way: '银行卡', bank: '城市银行', account: '6222020200112233445', name: '孙悦', amount: balance, state: '审核' });
  call.run('update member set frozen = 1 where id = :member');
}
