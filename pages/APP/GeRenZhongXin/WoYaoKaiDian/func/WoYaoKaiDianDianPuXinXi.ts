import type { Model } from '#/framework/data/Model';
import { moveFiles } from '#/framework/form/attachments';
import { refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { save } from '#/pages/shared/server/save';
import { hasLogo } from '#/pages/shared/shops/hasLogo';
import type { Told as ToldReview } from './TiJiaoChengGongDaiShenHe';

export type Told = {
  /** The papers of the enterprise, from the page before. */
  papers: {
    qymc: string;
    xydm: string;
    frxm: string;
    type: string;
    yeFimg: string;
    zjFimgz: string;
    zjFimgf: string;
    /** The enterprise that is revised … */
    qyid?: string | null;
  };
  xgtype: '新增' | '修改';
  /** … and its shop. */
  Fid?: string;
  draft: { shop?: Model };
};

export type ShopPage = PageWith<{ told: Told }>;

/** Whether a refused application goes in again. */
export const isRevised = (page: ShopPage) => page.getPushCustomData()?.xgtype === '修改';

/** A member who goes back to correct the papers loses nothing: the page with the papers keeps his description of the shop. */
export default handlers<ShopPage>({
  __didMount_DianPuXinXi() {
    const { shop } = this.getPushCustomData()?.draft ?? {};
    if (!shop || isRevised(this)) return;
    const [record] = this.MbDataSet_pNEnwnE1.add(shop.ownValues())!;
    moveFiles(shop, record);
  },

  /** Puts the draft over the stored shop, unchecked: a new opening time would have to agree with the stored closing time. */
  afterload_pNEnwnE1() {
    const { shop } = this.getPushCustomData()?.draft ?? {};
    const [record] = this.MbDataSet_pNEnwnE1.models;
    if (!shop || !record) return;
    for (const [field, value] of Object.entries(shop.getModify())) record.put(field, value);
    record.setDirty(true);
    moveFiles(shop, record);
  },

  /** Keeps the description as a draft. If the stored shop has not come yet, nothing is new, and the last draft stays. */
  __willUnmount_DianPuXinXi() {
    const { draft } = this.getPushCustomData() ?? {};
    const shop = this.MbDataSet_pNEnwnE1.getCurModel();
    if (draft && shop) draft.shop = shop;
  },
});

/** "提交": saves the enterprise, and then the shop that stands on it. Whatever fails, the next press goes on from there. */
export async function submit(page: ShopPage) {
  const { MbDataSet_Ec7bBQhC: enterprises, MbDataSet_pNEnwnE1: shops } = page;
  await page.safeHandler();
  if (!(await page.whileBusy(() => hasLogo(shops)))) return refuse('未上传店铺图标');
  // The enterprise is saved only when the shop can be saved as well.
  if (!shops.validate()) return;

  if (!enterprises.data.length) enterprises.add(enterpriseOf(page));
  if (enterprises.getDirty()) await save(page, enterprises);
  const [{ FNUMBER, Fname }] = enterprises.data;
  Object.assign(shops.data[0], { SYS_FCOMPANY: FNUMBER, SYS_FCOMPANYNAME: Fname, Fstate: '审核中' });
  await save(page, shops);

  MessageManager.show('提交成功', 'success');
  await page.MbPushData_Wcqep7Qq.push<ToldReview>({ FshopId: shops.data[0].Fid });
  void changed('shops', 'member');
}

/** The enterprise as the page before has handed it on. */
function enterpriseOf(page: ShopPage) {
  const { qymc, xydm, frxm, type, yeFimg, zjFimgz, zjFimgf, qyid } = page.getPushCustomData()?.papers ?? {};
  return {
    Fname: qymc,
    FcreditCode: xydm,
    FlegalPerson: frxm,
    FattachmentType: type,
    FbusinessLicense: yeFimg,
    Fattachment1: zjFimgz,
    Fattachment2: zjFimgf,
    // The number of the enterprise that this one replaces.
    ...(qyid && { qyid }),
  };
}
