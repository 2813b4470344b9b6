import { DateFunc } from '#/framework/core/values/DateFunc';
import type { FieldDeclarations } from '#/framework/data/fields';
import { Regions } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/ShengShiXianShuXing';
import { mobilePhone } from '#/pages/shared/shops/mobilePhone';

/** A rule for a field. A value that breaks it does not stay in the field. */
const ruled = (keepsRule: (value: string, shop: any) => boolean, reason: string) => ({
  validateList: [
    { expr: (value: any, _shops: unknown, shop: any) => !value || keepsRule(value, shop), exprMsg: () => reason },
  ],
  emptiedByRefusal: true,
});

/** Hours bear the day on which they were entered: only their times are compared. */
const timeOf = (moment: string) => DateFunc.format(moment, 'HH:mm:ss');
const inOrder = (start?: string, end?: string) => !start || !end || timeOf(start) <= timeOf(end);
const outOfOrder = '营业开始时间不能大于结束时间';

/** What the form of a shop offers and accepts beyond the record model. */
export const shopFields: FieldDeclarations = {
  Fname: ruled((name) => name.length <= 8, '店铺名称不超过8个字'),
  FstoreType: {
    lookup: { returnFields: { FstoreType: 'Fname', F3DModelID: 'F3DModelID' }, popType: 'dropDown', checkValid: true },
  },
  Ftel: mobilePhone,
  FbusinessHoursStart: ruled((start, shop) => inOrder(start, shop.FbusinessHoursEnd), outOfOrder),
  FbusinessHoursEnd: ruled((end, shop) => inOrder(shop.FbusinessHoursStart, end), outOfOrder),
  sql_address: { tree: { model: Regions, id: 'FNUMBER', pid: 'Fpid', label: 'Fname' } },
};
