import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import type { RowOf } from '#/framework/data/entity';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent, PageWith } from '#/framework/runtime/page/MbComponent';
import { chosenAddress } from '#/pages/shared/address/chosenAddress';
import type { ToldGoods } from '#/pages/shared/goods/cardOf';
import { callOnce, callUnit } from '#/pages/shared/server/callUnit';
import type { GiftBoxes } from '../dataset/LiBaoLingQu_ShangPinLieBiao';
import type { GiftAddresses } from '../dataset/LiBaoLingQu_ShouHuoDiZhi';

export type Gift = RowOf<typeof GiftBoxes, 'Fid'>;
type Address = RowOf<typeof GiftAddresses, 'FGUID'>;

/** The ways to get boxes, and the server's numbers for them: how many months at once, or 999 for invited friends. */
const ways = { 当月: 1, 按季: 3, 按年: 12, 邀请好友: 999 };
export type Way = keyof typeof ways;

export type GiftClaim = PageWith<{
  state: {
    way: Way;
    /** How many boxes the member gets in this way now. */
    allowance?: number;
    /** Why there are none, if the member can change that: he owes an instalment. */
    hindrance?: string;
    address?: Address;
    /** One of the gifts: every row also has the member's level and discount. */
    member?: Gift;
  };
}>;

export default handlers<GiftClaim>({
  __didMount_LiBaoLingQu() {
    if (!this.hostPage) return chooseWay(this, this.state.way);
  },

  /** Asks again if there was no answer, or an instalment owed: the member may have signed in, or paid. */
  __didReturn_LiBaoLingQu() {
    const { way, allowance, hindrance } = this.state;
    if (allowance === undefined || hindrance) return chooseWay(this, way);
  },

  afterload_G9TL1X9S(_reply, [gift]: Gift[]) {
    if (gift) this.setState({ member: gift });
  },

  afterload_ON1yenXy(_reply, addresses: Address[]) {
    this.setState(({ address }) => ({ address: chosenAddress(addresses, address) }));
  },

  /** "保存并使用": an address has been added … */
  callback_c0nt0Djy(address?: Address) {
    if (address) takeAddress(this, address);
  },

  /** … or changed, or deleted. */
  callback_DXCQNOhK(address?: Address) {
    if (address) takeAddress(this, address);
  },

  onPress_gifts({ data }: MbListViewItem<Gift>) {
    return this.MbPushData_uFtiDFET.push<ToldGoods>({ FgoodsId: data.Fid });
  },

  toBeMember() {
    return this.MbPushData_Oy0x08WS.push();
  },

  showFloat_gift() {
    this.goBack();
  },
});

const ask = (dotype: 'query' | 'save', way: Way, more: object = {}) =>
  (dotype === 'save' ? callOnce : callUnit)('ShouYe/ShouYe', 2, { dotype, multiplier: ways[way], goodsJson: {}, goodsDetail: {}, ...more });

/** Asks how many boxes the member gets in this way now, and which there are. */
export async function chooseWay(page: GiftClaim, way: Way) {
  const { way: former, allowance } = page.state;
  page.setState({ way, allowance: undefined, hindrance: undefined });
  try {
    const reply = await ask('query', way);
    // Another way has been chosen meanwhile.
    if (page.state.way !== way) return;
    const { Famount, message } = reply.dataPack ?? {};
    page.setState({ allowance: Number(Famount) || 0, hindrance: message });
    await Promise.all([page.MbDataSet_G9TL1X9S.load(), page.MbDataSet_ON1yenXy.load()]);
  } catch (error) {
    if (page.state.way === way && page.state.allowance === undefined) page.setState({ way: former, allowance });
    throw error;
  }
}

/** "去付款" opens the member's plan. His record has the plan's number, and loads first. */
export async function showPlan(page: GiftClaim) {
  await page.whileBusy(() => page.MbDataSet_member.load());
  return page.MbPushData_plan.push();
}

export function takeAddress(page: GiftClaim, address: Address) {
  page.setState({ address });
  page.MbFloatLayout_KrHwu8G7.hide();
}

/** The page around the claim, which does the steps that lead away. A claim that stands on its own does them itself. */
const around = (page: GiftClaim): MbComponent<any, any> => page.hostPage ?? page;

export const becomeMember = (page: GiftClaim) => around(page).callEventFunc('toBeMember');

export function leave(page: GiftClaim) {
  around(page).callEventFunc('showFloat_gift', false);
  // The page around only hides the claim: the next time it begins with the usual way.
  if (page.hostPage) return chooseWay(page, '当月');
}

/** Sends the boxes to the address. The member has to take all that he gets in the chosen way, and no more. */
export async function claim(page: GiftClaim) {
  const { way, allowance = 0, address, member } = page.state;
  const gifts = page.MbDataSet_G9TL1X9S.rows<Gift>().filter(({ SQ_Famount }) => Number(SQ_Famount) > 0);
  const units = gifts.reduce((sum, { SQ_Famount }) => sum + Number(SQ_Famount), 0);
  if (units > allowance) return refuse('领取礼品数量超过上限！');
  if (units < allowance) return refuse(`当前已领取${units}件，您还有${allowance - units}件礼品未领取！`);
  if (!address) return refuse('请选择收货地址！');

  const { Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress, Ftag: FaddressTag } = address;
  const reply = await page.whileBusy(() =>
    ask('save', way, {
      goodsJson: {
        Fconsignee, Fphone, Fprovince, Fcity, Fcounty, Faddress, FaddressTag,
        ForderMoney1: gifts.reduce((sum, { Fmoney, SQ_Famount }) => sum + Number(Fmoney) * Number(SQ_Famount), 0),
        Fdiscount: member?.Fdiscount_4A,
      },
      goodsDetail: gifts.map(({ Fid: FgoodsId, Fname: FgoodsName, Fimg, Fvideo, Fweight, SQ_Famount: Famount, Fmoney: Fprice }) => ({
        FgoodsId, FgoodsName, Fimg, Fvideo, Fweight, Famount, Fprice,
      })),
    }),
  ).catch((failure) => {
    // The boxes may be claimed on another phone, or sold out: the page asks what there is by now.
    if (failure.status === 500 && failure.success === false) void chooseWay(page, way).catch(() => {});
    throw failure;
  });
  if (reply.status !== 200) return refuse(reply.message);
  MessageManager.show('领取成功！', 'success');
  changed('orders');
  const anew = chooseWay(page, '当月');
  page.tellHost('doSuccess');
  return anew;
}
