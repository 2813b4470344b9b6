import { Enterprises, FranchiseApplications } from '#/pages/APP/GeRenZhongXin/WoYaoJiaMeng/dataset/WoYaoJiaMeng';
import type { Call } from '#/server/core/call';
import { bar } from '#/server/core/operation';
import { refuse } from '#/server/core/refusal';
import { view, type Change } from '#/server/core/view';

/** The mall's own enterprise. Applications that name none go there. */
const ownEnterprise = 'QY001';

/** Members ask to join, as often as they like; the enterprise decides. */
function apply({ kind, values, old, sent }: Change, call: Call) {
  if (kind === 'delete') {
    if (old.state !== '已拒绝') throw refuse('只能放弃未通过的申请');
    return;
  }
  // A member who applies again after a refusal may not know that he has been accepted since.
  if (old?.state === '已通过' && sent.$old?.Fstate === '已拒绝') throw refuse('您的加盟申请已通过');
  const enterprise = old?.enterprise ?? values.enterprise;
  if (!call.row('select 1 from enterprise where number = :enterprise and open_to_franchise', { enterprise })) {
    throw refuse('该企业暂不接受加盟');
  }
  values.state = '审核中';
}

export const views = [
  /** Everybody may look for enterprises, but not see their papers. */
  view(Enterprises, { all: 'enterprise' }, {
    where: 'it.open_to_franchise',
    columns: { FbusinessLicense: 'null', Fattachment1: 'null', Fattachment2: 'null' },
    parameters: { userParamQuery: "instr(lower(concat_ws(' ', {Fname}, {FcreditCode}, {FlegalPerson})), lower(:value))" },
  }),
  view(FranchiseApplications, { member: 'franchise_join', CO: 'enterprise' }, {
    signIn: true,
    writes: { insert: 'FNUMBER', update: 'Fstate', delete: true, once: true, rule: apply },
  }),
];

export const operations = {
  /** The member's application, or a new one if there is none yet. */
  'WoYaoJiaMeng 1': bar((call) => {
    if (call.row('select 1 from franchise_join where owner = :member')) return;
    call.insert('franchise_join', { enterprise: ownEnterprise, state: '审核中' });
  }),
};

export const moves = {
  /** The enterprise decides. `key` names member and enterprise. */
  franchise_join(call: Call, { key, to, note }: any) {
    const join = call.row('select * from franchise_join where owner = :owner and enterprise = :enterprise', key);
    if (join?.state !== '审核中' || !['已通过', '已拒绝'].includes(to)) throw refuse('加盟申请不能这样流转');
    call.update('franchise_join', join.guid, { state: to, review_note: note, reviewer: '李明', reviewed_at: call.now });
  },
};
