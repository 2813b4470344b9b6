import type { FieldOf } from '#/framework/data/entity';
import { stopSave } from '#/framework/form/refusals';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import { keepPictures } from '#/pages/shared/shops/keepPictures';
import type { OwnEnterprises } from '../dataset/WoYaoKaiDian';
import type { Told as ToldShop } from './WoYaoKaiDianDianPuXinXi';

/** A shop that was refused, and its enterprise. */
export type Told = { Fid: string; FNUMBER?: string | null; type1: '修改' };

/** `draft` is what the member has written on the next page. */
export type PapersPage = PageWith<{ told: Told; draft?: ToldShop['draft'] }>;

/** The fields that an application needs, and what the member is told of the first one that is missing. */
const needed: [FieldOf<typeof OwnEnterprises>, string][] = [
  ['Fname', '企业名称必填'],
  ['FcreditCode', '统一社会信用代码必填'],
  ['FlegalPerson', '法人姓名必填'],
  ['FattachmentType', '证件类型必填'],
  ['FbusinessLicense', '未上传营业执照'],
  ['Fattachment1', '未上传身份证正面照'],
  ['Fattachment2', '未上传身份证反面照'],
];

/** "下一步": hands the papers on. They are saved later, together with the shop. */
export async function goOn(page: PapersPage) {
  await page.safeHandler();
  const { MbDataSet_TRxnQ598: enterprises } = page;
  if (!enterprises.data.length) enterprises.add({});
  await page.whileBusy(() => keepPictures(enterprises, 'FbusinessLicense', 'Fattachment1', 'Fattachment2'));

  const [enterprise] = enterprises.data;
  const [field, reason] = needed.find(([name]) => !enterprise[name]) ?? [];
  if (field) stopSave(enterprises, reason!, { validate: enterprises.getField(field), index: 0 });
  if (!enterprises.validate()) return;

  const { FNUMBER, Fid, type1 = '新增' } = page.getPushCustomData() ?? {};
  await page.MbPushData_lJwibIw9.push<ToldShop>({
    papers: {
      qymc: enterprise.Fname,
      xydm: enterprise.FcreditCode,
      frxm: enterprise.FlegalPerson,
      type: enterprise.FattachmentType,
      yeFimg: enterprise.FbusinessLicense,
      zjFimgz: enterprise.Fattachment1,
      zjFimgf: enterprise.Fattachment2,
      qyid: FNUMBER,
    },
    xgtype: type1,
    Fid,
    draft: (page.draft ??= {}),
  });
}
