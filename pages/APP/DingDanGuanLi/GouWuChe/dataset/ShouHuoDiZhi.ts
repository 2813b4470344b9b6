import { bool, entity, int, text } from '#/framework/data/entity';

/** 收货地址 */
export const POM1qfLO = entity('APP/DingDanGuanLi/GouWuChe/ShouHuoDiZhi', 'POM1qfLO', 'Biz', {
  id: 'POM1qfLOfd44a8a',
  primary: ['Fphone'],
  fields: {
    FGUID: text('FGUID', { required: true }), // the pay request sends the chosen address's value as addressId
    FNUMBER: text('单号'),
    Fconsignee: text('收货人', { required: true }),
    Faddress: text('详细地址', 200),
    Fphone: text('手机号', { required: true }),
    Ftag: text('标签'), // copied into the order's FaddressTag
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200),
    Fdefault: bool('是否默认'),
    Fsort: int('排序'),
  },
});
