import { DateFunc } from '#/framework/core/values/DateFunc';
import type { RowOf } from '#/framework/data/entity';
import type { AttachmentList } from '#/framework/form/AttachmentList';
import type { PayOutcome } from '#/pages/shared/paying/payOnline';
import { Till } from '#/pages/shared/paying/Till';
import { save } from '#/pages/shared/server/save';
import type { GiftCardPurchases } from '../dataset/LiPinKaGouMai';
import type { Told } from '../view/ZhiFuChengGong';
import type { Friend, GiftPage } from './GouMaiLiPinKa';
import type { Design } from './TaoXuanLiPinKa';

export type Purchase = RowOf<typeof GiftCardPurchases, 'FNUMBER'>;

/** A card that is about to be bought, and how. */
export class GiftPayment extends Till<GiftPage> {
  /** Whether a greeting has been dropped since the member asked to pay. */
  hasLostGreeting = false;

  constructor(page: GiftPage, readonly card: Purchase, readonly greetings: AttachmentList) {
    super(page);
    if (this.balance > this.total) this.fromWallet = true;
    else this.online = '1';
  }

  get balance() {
    return Number(this.card.Fmoney1_LL ?? 0);
  }

  get total() {
    return Number(this.card.Fmoney ?? 0);
  }

  get hindrance() {
    if (!this.total) return '充值金额不能为空！';
    if (!this.card.FuserPhone) return '手机号不能为空！';
    return this.lack;
  }

  /** Takes over what the wallet holds now. The balance that came with the designs may be old. */
  readWallet({ Fmoney1_LC, FtradePwd_LC }: Design) {
    Object.assign(this.card, { Fmoney1_LL: Fmoney1_LC, FtradePwd_LL: FtradePwd_LC });
    this.show();
  }

  giveTo({ FfriendId, fmbphone }: Friend) {
    Object.assign(this.card, { FuserId: FfriendId, FuserPhone: fmbphone });
    this.show();
  }

  protected get hasPassword() {
    return !!this.card.FtradePwd_LL;
  }

  protected get passwordSheet() {
    return this.page.MbFloatLayout_ZCQY11Da;
  }

  protected get request() {
    const order = { couponsNumber: '', payOrderJsonstr: this.card.FpayOrderJson ?? '' };
    return { unit: 'GeRenZhongXin/LiPinKa/LiPinKa', operation: 1, number: this.card.FNUMBER, order, busy: '支付中请稍候...' };
  }

  /** Saves the card with all its greetings before it is paid. If a greeting got lost, the member has to press again. */
  protected async prepare() {
    const { page, card, greetings } = this;
    this.hasLostGreeting = false;
    await page.whileBusy(() => greetings.settled());
    if (this.hasLostGreeting) return false;
    const FpayType = { 0: '[微信支付]', 1: '[支付宝支付]', '': '' }[this.online];
    Object.assign(card, { FpayType, SYS_FWRITETIME: DateFunc.now() });
    if (page.MbDataSet_Gf6Ns2gG.getDirty()) await save(page, page.MbDataSet_Gf6Ns2gG);
    return true;
  }

  protected end(outcome: PayOutcome) {
    if (outcome === 'paid') return this.page.MbPushData_stANj9bH.push<Told>({ payMoney: this.total });
  }
}
