import { PaymentPassword } from '#/pages/APP/GeRenZhongXin/WoDeQianBao/dataset/WoDeQianBao';
import type { Call } from '#/server/core/call';
import { later } from '#/server/core/clock';
import { takePassed } from '#/server/core/codes';
import { hashPassword, isPassword } from '#/server/core/passwords';
import { refuse, type Refusal } from '#/server/core/refusal';
import { view } from '#/server/core/view';

const misses = 5;
const lockedFor = 10 * 60;

const locked = () => refuse('支付密码错误次数过多，请十分钟后再试');

/** The refusal when the member may not pay. Wrong passwords count: `return` the refusal, since a `throw` undoes the count. */
export function refusePassword(call: Call, digest?: string): Refusal | undefined {
  const member = call.row('select * from member where id = :member');
  if (!member.payment_password) return undefined;
  if (member.payment_locked_until > call.now) return locked();
  if (!digest) return refuse('请输入支付密码', { showPwd: true });

  const right = isPassword(call, '支付密码', member.id, digest, member.payment_password);
  const payment_misses = right ? 0 : (member.payment_misses ?? 0) + 1;
  if (payment_misses === misses) {
    call.update('member', member.guid, { payment_misses: 0, payment_locked_until: later(call.now, lockedFor) });
    return locked();
  }
  if (payment_misses !== member.payment_misses) call.update('member', member.guid, { payment_misses });
  return right ? undefined : refuse('支付密码错误', { showPwd: true });
}

export const views = [
  view(PaymentPassword, { member: 'member', '6R': 'member' }, {
    signIn: true,
    writes: {
      update: 'FtradePwd',
      /** Sets or changes the password, or removes it when it is empty, after a code to the member's own phone. */
      rule({ values, old, sent: { FtradePwd } }, call) {
        if (FtradePwd === undefined) return;
        if (FtradePwd && !/^[\da-f]{32}$/i.test(FtradePwd)) throw refuse('支付密码有误');
        if (!takePassed(call, old.phone)) throw refuse('请先通过短信验证');
        Object.assign(values, {
          payment_password: FtradePwd ? hashPassword(call, FtradePwd) : null, payment_misses: 0, payment_locked_until: null,
        });
      },
    },
  }),
];
