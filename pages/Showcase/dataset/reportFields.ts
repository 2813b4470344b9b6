import { validators } from '#/framework/components/input/validators';
import type { FieldDeclarations } from '#/framework/data/fields';
import { Regions } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/ShengShiXianShuXing';

/** What the fields offer and accept beyond the record model. */
export const reportFields: FieldDeclarations = {
  Fphone: {
    validateList: [{ expr: (phone) => !phone || validators.mobile.test(phone), exprMsg: () => '手机号格式不正确' }],
  },
  Fgoods: { lookup: { returnFields: { Fgoods: 'Fname', FgoodsId: 'Fid' }, checkValid: true } },
  Ftype: { lookup: { returnFields: { Ftype: 'Fname' }, checkValid: true, popType: 'dropDown' } },
  Fcounty: { tree: { model: Regions, id: 'FNUMBER', pid: 'Fpid', label: 'Fname' } },
  Feffect: { choices: ['明显', '一般', '没有'] },
  Ftag: { choices: ['味道好', '分量足', '易冲泡', '包装精美'], multiSelect: true },
};
