import { createHash } from 'node:crypto';
import { hash } from '#/server/core/passwords';
import { monthsLater, periodsOf, prices } from '#/server/modules/club/memberships';
import { fen, type Scribe } from '#/server/sample/scribe';

const hashed = (password: string) => hash(createHash('md5').update(password).digest('hex'));

/** Slow on purpose, so they are hashed once and not again at each reset. */
const [password, paymentPassword] = await Promise.all(['abc123', '123456'].map(hashed));

const works = { department: 'BM001', department_name: '门店部', company: 'QY001', company_name: '康源连锁' };

/** id, name, phone, woman, what is special */
const people: [id: string, name: string, phone: string, woman: boolean, more?: Record<string, any>][] = [
  ['u3', '王五', '13800138003', false],
  ['u1', '张三', '13800138000', false, {
    invited_by: 'u3', service_contact: 'u5', birthday: '1990-05-12 00:00:00', email: 'zhangsan@example.com', tags: '早起,爱喝茶',
  }],
  ['u2', '李四', '13800138002', false],
  ['u4', '赵敏', '13812345678', true],
  ['u5', '陈静', '13800138005', true, { role: 'QYGLY', post: 'GW001', ...works }],
  ['u6', '周琳', '13800138006', true],
  ['u7', '吴刚', '13800138007', false],
  ['u8', '孙悦', '13800138008', true],
  ['u9', '新人', '13800138009', false],
];

/** Friends of the club, f1 to f30; women are marked. u1 invited the first 25. */
const club = ('安宁* 白桦 蔡文* 程诚 戴月* 方圆 高远 顾盼* 何田 胡杨 江雪* 柯岩 林晚* 罗成 马良 宁静* 潘安 钱多 任真* 沈默 '
  + '唐果* 韦唯* 夏天 谢晨* 许诺* 严谨 姚遥* 叶子* 郑重 邹游').split(' ');

/** Of the club: first and last member, level, and how many monthly parts are paid; 24 stands for the card paid at once. */
const memberships: [from: number, to: number, level: number, periods: number][] = [
  [11, 14, 1, 4], [15, 18, 2, 5], [19, 22, 3, 12], [23, 23, 1, 24], [24, 24, 2, 24], [25, 25, 3, 24],
];

/** Online money that arrived: the payment, and the same amount or a part of it in the wallet. */
export function payIn(scribe: Scribe, owner: string, time: string, yuan: number, membership?: { credited: number; plan?: string }) {
  const purpose = membership ? '会员' : '充值';
  const online_part = fen(yuan);
  const number = scribe.write('payment', owner, time, {
    purpose, paid_for: membership?.plan, channel: '0', wallet_part: 0, online_part, state: 'paid',
  });
  const amount = membership ? fen(membership.credited) : online_part;
  scribe.write('ledger', owner, time, { reason: '充值', source: number, unit: 'fen', amount });
  return number;
}

/** Gives a level. Its price goes into the wallet: all of it when paid at once, or the part of each month less its fee. */
function addMembership(scribe: Scribe, owner: string, level: number, days: number, periods: number, price = prices[level]) {
  const start = scribe.at(days, '09:30');
  const plan = periods < 24 ? scribe.hand(owner, start).number('instalment', 'plan') : null;
  scribe.hand(owner).run(
    `update member set level = :level, membership_from = :start, membership_until = :end, instalment_plan = :plan
     where id = :member`,
    { level, start, end: monthsLater(start, 24), plan },
  );
  if (!plan) return void payIn(scribe, owner, start, price.all / 100, { credited: price.all / 100 });

  for (const one of periodsOf(price, start)) {
    const { period, due, amount, quota } = one;
    const paid = period <= periods && {
      paid_at: due, payment: payIn(scribe, owner, due, amount / 100, { credited: quota / 100, plan: `${plan}:${period}` }),
    };
    scribe.write('instalment', owner, start, { plan, level, ...one, ...paid });
  }
}

export function addMembers(scribe: Scribe) {
  const add = (id: string, name: string, phone: string, woman: boolean, days: number, more = {}) => {
    const photo = id === 'u9' ? null : scribe.files(`members/${id}`);
    scribe.write('member', id, scribe.at(days, '08:00'), { id, name, phone, password, sex: !woman, level: 0, photo, ...more });
  };
  people.forEach(([id, name, phone, woman, more], index) => add(id, name, phone, woman, id === 'u9' ? 0 : 760 - index * 10, more));
  const office = { ...works, department: 'BM002', department_name: '客服部' };
  scribe.write('post', 'u5', scribe.at(700, '08:00'), { id: 'GW001', role_name: '店长', ...works });
  scribe.write('post', 'u5', scribe.at(690, '08:00'), { id: 'GW002', role_name: '客服', ...office });
  scribe.hand('u2').run('update member set payment_password = :hash where id = :member', { hash: paymentPassword });
  club.forEach((name, index) => {
    const phone = `139000000${String(index + 1).padStart(2, '0')}`;
    add(`f${index + 1}`, name.replace('*', ''), phone, name.endsWith('*'), 700 - index * 7, index < 25 ? { invited_by: 'u1' } : {});
  });

  addMembership(scribe, 'u2', 2, 100, 4);
  addMembership(scribe, 'u3', 3, 420, 24);
  addMembership(scribe, 'u4', 1, 80, 24);
  // An old trial plan. Its small odd parts show whether sums are counted in fen.
  addMembership(scribe, 'u8', 1, 565, 19, { month: 3333, all: 76800 });
  for (const [from, to, level, periods] of memberships) {
    for (let number = from; number <= to; number++) {
      addMembership(scribe, `f${number}`, level, periods === 24 ? 200 : periods * 30 - 10, periods);
    }
  }
}

/** Friends have each other from the same moment on. */
export function addFriends(scribe: Scribe) {
  const ofClub = (owner: string, numbers: number[]) => numbers.map((number) => [owner, `f${number}`]);
  const pairs = [['u1', 'u2'], ...ofClub('u1', Array.from({ length: 20 }, (_, index) => index + 1)), ...ofClub('u2', [3, 7, 12])];
  pairs.forEach(([one, other], index) => {
    const time = scribe.at(300 - index * 5, '20:15');
    scribe.write('friend', one, time, { friend: other });
    scribe.write('friend', other, time, { friend: one });
  });
}

/** A payout under review keeps its wallet frozen. */
export function addPayout(scribe: Scribe) {
  const { balance } = scribe.hand('u8').row('select balance from wallet where id = :member');
  const account = { way: '银行卡', bank: '城市银行', account: '6222020200112233445', name: '孙悦' };
  scribe.write('payout', 'u8', scribe.at(1, '16:40'), { ...account, amount: balance, state: '审核' });
  scribe.hand('u8').run('update member set frozen = 1 where id = :member');
}
