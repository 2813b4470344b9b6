import { MyShops } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/WoDeDianPuGuanLi';
import { FranchiseShops, MainShop } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/WoYaoJiaMeng';
import { OwnEnterprises, OwnShops, ShopApplications } from '#/pages/APP/GeRenZhongXin/WoYaoKaiDian/dataset/WoYaoKaiDian';
import type { Call } from '#/server/core/call';
import { limits } from '#/server/core/limits';
import { refuse } from '#/server/core/refusal';
import { removeFiles } from '#/server/core/serveFiles';
import { view, type Change } from '#/server/core/view';

/** Until a shop has passed its review it is its owner's matter. */
const underReview = ['审核中', '不通过'];
export const isUnderReview = `state in ('${underReview.join("', '")}')`;

/** SQL: the state of a shop's review. Open and closed shops have passed it alike. */
export const reviewState = (passed: string) => `iif(${isUnderReview}, state, '${passed}')`;

/** SQL: enterprises of the member to which no other shop belongs. */
const spareEnterprises = `owner = :member and number not in (
  select enterprise from shop where enterprise is not null and guid is not :guid)`;

const papers = "concat_ws('|', licence, document_front, document_back)";

/** Deletes enterprises of the member, with the pictures of their papers, unless others of his show the same. */
function removeEnterprises(call: Call, which: string, values?: object) {
  const gone = call.rows(`delete from enterprise where ${which} returning ${papers} papers`, values);
  const kept = call.rows(`select ${papers} papers from enterprise where owner = :member`);
  const files = gone.flatMap((row) => row.papers.split('|'));
  removeFiles(call, files.filter((file) => !kept.some((row) => row.papers.includes(file))).join('|'));
}

/** The member can describe his shop only while it is under review or refused. */
function describe({ values, old }: Change) {
  if (old && !underReview.includes(old.state)) throw refuse('店铺已通过审核，不能再修改');
  // Only the times of day count, to the minute.
  const [from, to] = ['opens_at', 'closes_at'].map((column) => (values[column] ?? old?.[column])?.slice(11, 16));
  if (from && from === to) throw refuse('营业的开始和结束时间不能相同');
  values.state = '审核中';
}

function describeFranchise(change: Change, call: Call) {
  describe(change);
  const { values, old } = change;
  const enterprise = old?.enterprise ?? values.enterprise;
  const hasJoined = call.row(
    "select 1 from franchise_join where owner = :member and enterprise = :enterprise and state = '已通过'", { enterprise },
  );
  if (!hasJoined) throw refuse('请先加盟该企业');
  Object.assign(values, { enterprise, kind: old?.kind ?? '加盟' });
}

/** An own shop names its enterprise, which was saved before it. An enterprise that it has left is deleted. */
function describeOwn(change: Change, call: Call) {
  describe(change);
  const { values, old } = change;
  const enterprise = values.enterprise ?? old?.enterprise;
  if (!call.row('select 1 from enterprise where number = :enterprise and owner = :member', { enterprise })) {
    throw refuse('请先填写企业信息');
  }
  Object.assign(values, { enterprise, kind: '自营' });
  removeEnterprises(call, `${spareEnterprises} and number <> :enterprise`, { guid: old?.guid, enterprise });
}

function withdraw({ old }: Change, call: Call) {
  if (old.state !== '不通过') throw refuse('只能撤销未通过的申请');
  removeEnterprises(call, `${spareEnterprises} and number = :enterprise`, old);
}

/** Closes a member's shops when he closes his account. Of an enterprise to which others belong only the name stays. */
export function leaveShops(call: Call) {
  call.run("update goods set state = '已下架' where shop in (select id from shop where owner = :member)");
  call.run(`delete from shop where owner = :member and ${isUnderReview}`);
  call.run("update shop set state = '关闭', phone = null, referrer_phone = null where owner = :member");
  call.run('delete from franchise_join where owner = :member');
  const names = call.rows(`select number, name from enterprise where owner = :member
    and number in (select enterprise from shop union select enterprise from franchise_join)`);
  call.run('delete from enterprise where owner = :member');
  for (const enterprise of names) call.insert('enterprise', enterprise);
}

const description = `Fname FstoreType F3DModelID Flogo Ftel FbusinessHoursStart FbusinessHoursEnd
  Fprovince Fcity FCounty Faddress Fcontent`.replace(/\s+/g, ' ');

export const views = [
  view(MyShops, { member: 'shop' }, { signIn: true }),
  view(FranchiseShops, { member: 'shop' }, {
    signIn: true,
    writes: {
      insert: `${description} FreferrerPhone SYS_FCOMPANY`, update: `${description} FreferrerPhone`,
      pace: limits.freeRows, rule: describeFranchise,
    },
  }),
  /** A new shop under an enterprise is built like the first one there. */
  view(MainShop, { all: 'shop' }, {
    where: `it.guid = (select guid from shop main where is_main and enterprise = (
      select enterprise from franchise_join where owner = :member and state = '已通过' order by edited desc limit 1)
      order by rowid limit 1)`,
  }),

  view(OwnEnterprises, { member: 'enterprise' }, {
    signIn: true,
    writes: {
      insert: 'Fname FcreditCode FbusinessLicense FlegalPerson FattachmentType Fattachment1 Fattachment2',
      pace: limits.freeRows,
    },
  }),
  view(OwnShops, { member: 'shop' }, {
    signIn: true,
    where: "it.kind = '自营'",
    writes: {
      insert: `${description} SYS_FCOMPANY`, update: `${description} SYS_FCOMPANY`, pace: limits.freeRows, rule: describeOwn,
    },
  }),
  view(ShopApplications, { member: 'shop', HC: 'enterprise' }, {
    signIn: true,
    columns: { Fstate: reviewState('已通过') },
    writes: { delete: true, rule: withdraw },
  }),
];

/** What the back office may do with a shop. */
const roads: Record<string, string[]> = {
  审核中: ['通过', '不通过'], 通过: ['启用'], 启用: ['关闭'], 关闭: ['启用'],
};

export const moves = {
  shop(call: Call, { key, to, note }: any) {
    const shop = call.row('select * from shop where id = :key', { key });
    if (!roads[shop?.state]?.includes(to)) throw refuse('店铺不能这样流转');
    const review = shop!.state === '审核中' && { review_note: note, reviewer: '李明', reviewed_at: call.now };
    call.update('shop', shop!.guid, { state: to, ...review });
  },
};
