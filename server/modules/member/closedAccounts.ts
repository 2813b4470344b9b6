import { ClosingAccount, UnfinishedOrderCount } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/ZhangHaoZhuXiao';
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { columnsOf, tables } from '#/server/core/schema';
import { removeFiles } from '#/server/core/serveFiles';
import { closeSessions } from '#/server/core/sessions';
import { view } from '#/server/core/view';
import { leaveChat } from '#/server/modules/chat/groups';
import { returnCards } from '#/server/modules/club/giftCards';
import { leaveShops } from '#/server/modules/shops/shops';

/** Orders under way, or received not long ago: the buyer may still want something of them. */
const unfinished = (whose: string) => `select count(*) sum1 from goods_order where ${whose}
  and (state in (1, 2, 3, 6) or state = 4 and received_at > datetime(:now, '-15 days'))` as const;

const own = unfinished('owner = :member');
const ofShops = unfinished('shop in (select id from shop where owner = :member)');

/** SQL: a request of somebody else waits for the member's decision. */
const decides = `select 1 from task join flow_order on number = order_number
  where task.owner = :member and flow_order.owner <> :member and finished_at is null`;

/** SQL: all that the member's rows say about files. */
const shown = Object.keys(tables).flatMap((table) =>
  Object.entries(columnsOf(table)).filter(([, { kind }]) => kind === 'files')
    .map(([column]) => `select ${column} files from ${table} where owner = :member`)).join(' union all ');

/** SQL: files that the member has sent and that no row shows (any more), such as papers of an application never made. */
const unseen = `select group_concat(path, '|') paths from file where owner = :member
  and path not in (select file from chat_file) and not exists (select 1 from (${shown}) where instr(files, path))`;

export const views = [
  view(UnfinishedOrderCount, { one: own }),
  view(ClosingAccount, { member: 'wallet' }, { signIn: true }),
];

export const operations = {
  /**
   * The member's own account closes, whichever the page names. The row stays, nameless, for those who have traded with
   * the member; the phone number is free again.
   */
  'YongHuXinXi 1': bar((call) => {
    if (call.row(own).sum1) throw refuse('您的订单未完成不能注销！');
    if (call.row(ofShops).sum1) throw refuse('您的店铺还有未完成的订单，请先联系客服关闭店铺！');
    if (call.row(decides)) throw refuse('您还有待处理的审批不能注销！');
    const { balance, level } = call.row('select balance, level from wallet where id = :member');
    if (balance > 0) throw refuse('您的账号余额未清空不能注销！');
    if (level > 0) throw refuse('您的账号是会员不能注销！');

    leaveShops(call);
    returnCards(call);
    call.run(`update member set name = '已注销用户', closed = :now, phone = null, wechat = null, password = null,
      payment_password = null, photo = null, birthday = null, sex = null, email = null, fax = null, tags = null
      where id = :member`);
    for (const table of ['address', 'cart_line', 'mark', 'friend']) call.run(`delete from ${table} where owner = :member`);
    call.run('delete from friend where friend = :member');
    leaveChat(call);
    removeFiles(call, call.row(unseen).paths ?? '');
    // Open payments are closed: money that still arrives goes back.
    call.run("update payment set state = 'closed', message = '账号已注销' where owner = :member and state = 'open'");
    closeSessions(call, call.member);
  }),
};
