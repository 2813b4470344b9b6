import { clearCache } from '#/app/login/forgetMember';
import { keptSignIn, UsUtils } from '#/framework/core/session';
import type { RowOf } from '#/framework/data/entity';
import { File } from '#/framework/function/files/File';
import { MediaFunc } from '#/framework/function/media/MediaFunc';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import { alert, askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { changed, changeEvent } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { Told as ToldReview } from '#/pages/APP/GeRenZhongXin/WoYaoKaiDian/func/TiJiaoChengGongDaiShenHe';
import type { Told as ToldTab } from '#/pages/shared/layout/TabsPage';
import { isSignedIn } from '#/pages/shared/member/member';
import { callUnit } from '#/pages/shared/server/callUnit';
import { save } from '#/pages/shared/server/save';
import type { WalletHolder } from '#/pages/shared/wallet/walletSignOn';
import type { MemberOverview } from '../dataset/WoDeXinXi';
import { shopToShow } from './shopToShow';

type Member = RowOf<typeof MemberOverview, 'fuserid'>;

export default handlers({
  /** Loads the page anew at every change: it has a figure of nearly everything that can change elsewhere. */
  __initPage_WoDe() {
    for (const event of [changeEvent, signInEvent] as const) this.addListener(event, () => void refresh(this));
  },

  __didShow_WoDe() {
    return refresh(this);
  },

  afterload_IpiSvnOZ(_reply, [member]: Member[]) {
    if (member) remember(member);
  },

  /** "登录/注册 >" */
  onPress_X01VZHp2() {
    this.navigateToLogin();
  },

  /** The member's name leads to his data. */
  async onPress_Inkl4br7() {
    if (await askedMember(this)) await this.MbPushData_BgTb4p9x.push();
  },

  /** The member's photo: a press changes it. */
  async onPress_LkDGo4kE() {
    const { path } = await MediaFunc.chooseCropImage();
    return this.whileBusy(() => changePhoto(this, path));
  },

  /** "会员" */
  onPress_n1q5ZmrC() {
    if (Number(memberOf(this)?.Flevel_A6) > 0) return refuse('您已是会员');
    return this.MbPushData_J6Eqe59Y.push();
  },

  /** "货架管理" */
  onPress_mhdZEmQt() {
    refuse('暂未开放，敬请期待');
  },
});

/** The signed-in member; undefined for a guest, and until the server has answered. */
export const memberOf = ({ MbDataSet_IpiSvnOZ }: MbComponent): Member | undefined => MbDataSet_IpiSvnOZ?.data[0] as Member;

/** What the phone keeps of the member: with it, the page looks from its start as it will when the server has answered. */
const keptFields = [
  'fusername', 'fuserphoto', 'Flevel_A6', 'Fimg1_VW', 'sql_effectiveTime', 'Fstate_WF', 'Fstate_VR', 'FinstallmentNumber_A6',
] as const;
type KeptMember = Partial<Pick<Member, (typeof keptFields)[number]>>;

/** The signed-in member or, until the server has answered, what the phone keeps of him. */
export const knownMember = (page: MbComponent): KeptMember => memberOf(page) ?? UsUtils.userInfo ?? {};

export const hasShop = ({ Fstate_WF, Fstate_VR }: KeptMember) => !!Fstate_WF?.includes('启用') || Fstate_VR === '已通过';

export async function refresh({ MbDataSet_IpiSvnOZ: members }: MbComponent) {
  if (isSignedIn()) await members.load().catch(() => {});
  else members.clear();
}

/** The member for a step that cannot do without him: if he has not come, the server is asked again. */
async function askedMember(page: MbComponent) {
  if (memberOf(page)) return memberOf(page);
  await page.whileBusy(() => refresh(page));
  // Nothing opens over where he has gone meanwhile.
  return page.isFocused ? memberOf(page) : undefined;
}

function remember(member: Member) {
  const { userInfo } = UsUtils;
  // An answer may come when somebody else has signed in.
  if (userInfo?.fuserid !== member.fuserid || keptFields.every((field) => userInfo[field] === member[field])) return;
  for (const field of keptFields) userInfo[field] = member[field];
  void keptSignIn.update();
}

/** Uploads a picture and answers the text that records keep of it, or undefined after a failure. */
const upload = (filePath: string) =>
  new Promise<string | undefined>((resolve) => {
    File.uploadFile({ filePath, success: ({ attachment }) => resolve(attachment), fail: () => resolve(undefined) });
  });

async function changePhoto(page: MbComponent, path: string) {
  const { MbDataSet_IpiSvnOZ: members } = page;
  const fuserphoto = await upload(path);
  const member = memberOf(page);
  if (!fuserphoto) return refuse('头像没有上传成功，请再试一次');
  if (!member) return;
  Object.assign(member, { fuserphoto });
  page.redraw();
  try {
    await save(page, members);
  } catch {
    // The message bar has told why.
    members.reset();
    page.redraw();
  }
  // All pages load the photo that the server has now. Even a save that failed may have reached it.
  changed('member');
}

/** Opens the member's orders on the tab at this place. The first tab has all orders. */
export const openOrders = (page: MbComponent, pageType = 0) => page.MbPushData_gheIhpWt.push<ToldTab>({ pageType });

export async function openWallet(page: MbComponent) {
  const member = await askedMember(page);
  if (member) await page.MbPushData_GG1DMjIs.push<WalletHolder>({ phone: member.fmbphone, userId: member.fuserid });
}

/**
 * "我要开店" shows how the review of the member's shop stands. Without such a shop it shows how his application to join an
 * enterprise stands, and makes one if there is none.
 */
export async function openShop(page: MbComponent) {
  const member = await askedMember(page);
  // Who has a shop already is shown it by the page itself.
  if (!member || hasShop(member)) return;
  const FshopId = shopToShow(member);
  if (FshopId) return page.MbPushData_ELjj9BLQ.push<ToldReview>({ FshopId, ftype1: '开店' });
  if (member.Fstate_VR !== '审核中' && member.Fstate_VR !== '已拒绝') {
    await page.whileBusy(async () => {
      await callUnit('GeRenZhongXin/WoYaoJiaMeng/WoYaoJiaMeng', 1);
      await page.MbDataSet_IpiSvnOZ.load();
    }, '正在加载中...');
  }
  if (page.isFocused) await page.MbPushData_yXSsQUJk.push();
}

/** "清除缓存" */
export const askToClearCache = () =>
  askFirst('是否确认清除本地缓存?', async () => {
    try {
      await clearCache();
      alert('提示', '清除完成');
    } catch {
      refuse('清除失败，请稍后再试', '提示');
    }
  });
