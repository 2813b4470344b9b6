import { refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { save } from '#/pages/shared/server/save';
import { hasLogo } from '#/pages/shared/shops/hasLogo';

/** A refused application that goes in again. */
export const isRevised = (page: MbComponent) => page.getPushCustomData()?.xgtype === '修改';

/** Who goes back to correct the papers finds the shop as he has described it: the page with the papers keeps that. */
export default handlers({
  __didMount_DianPuXinXi() {
    const { shop } = this.getPushCustomData()?.draft ?? {};
    if (shop && !isRevised(this)) this.MbDataSet_pNEnwnE1.add(shop);
  },

  afterload_pNEnwnE1() {
    const [shop] = this.MbDataSet_pNEnwnE1.data;
    if (shop) Object.assign(shop, this.getPushCustomData()?.draft?.shop);
  },

  __willUnmount_DianPuXinXi() {
    const shop = this.MbDataSet_pNEnwnE1.getCurModel();
    const { draft } = this.getPushCustomData() ?? {};
    if (draft) draft.shop = shop?.isNew ? shop.ownValues() : shop?.getModify();
  },
});

/** "提交": saves the enterprise, and then the shop that stands on it. Whatever fails, the next press goes on from there. */
export async function submit(page: MbComponent) {
  const { MbDataSet_Ec7bBQhC: enterprises, MbDataSet_pNEnwnE1: shops } = page;
  await page.safeHandler();
  if (!(await page.whileBusy(() => hasLogo(shops)))) return refuse('未上传店铺图标');
  // Nothing is saved before all of it can be.
  if (!shops.validate()) return;

  if (!enterprises.data.length) enterprises.add(enterpriseOf(page));
  if (enterprises.getDirty()) await save(page, enterprises);
  const [{ FNUMBER, Fname }] = enterprises.data;
  Object.assign(shops.data[0], { SYS_FCOMPANY: FNUMBER, SYS_FCOMPANYNAME: Fname, Fstate: '审核中' });
  await save(page, shops);

  MessageManager.show('提交成功', 'success');
  await page.MbPushData_Wcqep7Qq.push({ FshopId: shops.data[0].Fid });
  void changed('shops', 'member');
}

/** As the page before has handed it on. */
function enterpriseOf(page: MbComponent) {
  const { qymc, xydm, frxm, type, yeFimg, zjFimgz, zjFimgf, qyid } = page.getPushCustomData() ?? {};
  return {
    Fname: qymc,
    FcreditCode: xydm,
    FlegalPerson: frxm,
    FattachmentType: type,
    FbusinessLicense: yeFimg,
    Fattachment1: zjFimgz,
    Fattachment2: zjFimgf,
    // The one that it takes the place of.
    ...(qyid && { qyid }),
  };
}
