/*
 * Handles the form of a franchise shop, both for a new shop and for one that is revised.
 * Submitting checks the enterprise name and the logo first, then saves, and only after the save
 * tells the followers of 'shops' and 'member'. A new shop goes on to its review page; a revised
 * one leads back to where the user came from.
 */
import type { Row } from '#/framework/data/entity';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { Told } from '#/pages/APP/GeRenZhongXin/WoYaoKaiDian/func/WoYaoKaiDianQiYeXinXi';
import { save } from '#/pages/shared/server/save';
import { hasLogo } from '#/pages/shared/shops/hasLogo';
import type { Told as ToldReview } from '../view/DianPuShenHe';

export type FranchiseForm = PageWith<{ told: Told }>;

export default handlers<FranchiseForm>({
  /** An enterprise may have several main shops: the new one takes after the first. */
  beforeadd_bjDORCx4(shops: Row[]) {
    // Everything from index 1 on is dropped from the array in place: of three main shops one row
    // stays, and an empty or single-row array is left as it is.
    shops.splice(1);
  },

  /** "提交" */
  async onPress_OCZoS0WU() {
    const { MbDataSet_bjDORCx4: shops } = this;
    await this.safeHandler();
    if (!shops.data[0]?.SYS_FCOMPANY) return refuse('企业名称不能为空');
    if (!(await this.whileBusy(() => hasLogo(shops)))) return refuse('店铺logo不能为空');
    const isNew = !isRevised(this);
    if (isNew) await this.MbPushData_o17oF8rb.prepare();
    else shops.data[0].Fstate = '审核中';
    // The state of a revised shop is set before this call, so that it goes out with the same save
    // as the user's changes.
    await save(this, shops, { title: '正在加入中...' });
    MessageManager.show('提交成功', 'success');
    void changed('shops', 'member');
    if (isNew) await this.MbPushData_o17oF8rb.push<ToldReview>({ FGUID: shops.data[0].FGUID });
    else this.goBack();
  },
});

/** Whether a shop that is there already is revised. It then goes back to the review. */
export const isRevised = (page: FranchiseForm) => page.getPushCustomData()?.type1 === '修改';
