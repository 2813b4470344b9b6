import { validators } from '#/framework/components/input/validators';
import type { FieldDeclarations } from '#/framework/data/fields';
import { Regions } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/ShengShiXianShuXing';

/** What the address form offers and accepts beyond the record model. */
export const addressFields: FieldDeclarations = {
  Fgender: { choices: ['先生', '女士'] },
  Fcounty: { tree: { model: Regions, id: 'FNUMBER', pid: 'Fpid', label: 'Fname' } },
  Fphone: {
    validateList: [{ expr: (phone) => !phone || validators.mobile.test(phone), exprMsg: () => '手机号格式不正确' }],
    // A refused number leaves the field empty: if the former one came back, parcels would be announced to the wrong phone.
    emptiedByRefusal: true,
  },
};
