import { MemberOverview, MemberProfile } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/WoDeXinXi';
import { Feedback } from '#/pages/APP/GeRenZhongXin/GeRenZhongXin/dataset/YiJianFanKui';
import { ChatComplaints } from '#/pages/APP/GeRenZhongXin/LiaoTianTouSu/dataset/LiaoTianTouSu';
import { limits } from '#/server/core/limits';
import { view, type Writes } from '#/server/core/view';
import { unused } from '#/server/modules/club/coupons';
import { cartCount } from '#/server/modules/goods/shopWindow';
import { reviewState } from '#/server/modules/shops/shops';

const count = (from: string) => `(select count(*) from ${from})`;
const orders = (state: number) => count(`goods_order where owner = it.id and state = ${state}`);
/** SQL: a column of all the member's shops in one text. The order is always the same, so that ids and states match. */
const ofShops = (column: string) => `(select group_concat(${column}, ',' order by id) from shop where owner = it.id)`;

/** What members have to say to the office: 意见, or 投诉 about others. */
const feedback = (kind: string, insert: string): { where: string; writes: Writes } => ({
  where: `it.kind = '${kind}'`,
  writes: { insert, pace: limits.feedback, rule: ({ values }) => void Object.assign(values, { kind }) },
});

export const views = [
  /** All that the personal centre says about the member. */
  view(MemberOverview, { member: 'member', A6: 'wallet', VW: 'level', VR: 'franchise join' }, {
    signIn: true,
    columns: {
      number_T4: count(`coupon_claim claim where claim.owner = it.id and ${unused('claim')}`),
      lpsl_ZT: count('gift_card where recipient = it.id and state in (2, 3)'),
      FCOUNT_1D: count(`mark join article on number = target where act in ('点赞', '收藏') and article.owner = it.id`),
      fssl_4U: count("mark where act = '关注' and target = it.id"),
      gzsl_XC: count("mark where act = '关注' and owner = it.id"),
      dtsl_KP: count("article where owner = it.id and number like 'ZX%' and not deleted"),
      FCOUNT1_39: `(select FSUM from (${cartCount}))`,
      FCOUNT2_39: orders(1), FCOUNT3_39: orders(2), FCOUNT4_39: orders(3), FCOUNT5_39: orders(6),
      // The number of the plan, as long as a period is unpaid.
      FinstallmentNumber_A6: '(select min(plan) from instalment where plan = "A6".instalment_plan and paid_at is null)',
      Fid_WF: ofShops('id'), Fstate_WF: ofShops(reviewState('启用')),
    },
    writes: { update: 'fuserphoto' },
  }),
  view(MemberProfile, { member: 'member' }, { writes: { update: 'fusername fbirthday fsex femail ffax' } }),

  view(Feedback, { member: 'feedback' }, feedback('意见', 'Ftitle Fcontent Fimg Fattachments')),
  view(ChatComplaints, { member: 'feedback' }, feedback('投诉', 'FchatId Fcontent FchatMsg')),
];
