import { audit, entity, text } from '#/framework/data/entity';

/** 绑定企业钱包 */
export const U7O2qNWV = entity('APP/GeRenZhongXin/WoYaoJiaMeng/NorvelBangDing', 'U7O2qNWV', 'Biz', {
  id: 'U7O2qNWV38c66a3',
  primary: ['Faccount', 'SYS_FOPERATOR'],
  fields: {
    FGUID: text('序号'),
    Ftel: text('手机号'), // mobile number of the account; the member signs in to the wallet service with it
    Faccount: text('账户ID', 100, { required: true }), // account id at the wallet service
    FaccountName: text('账户名称', 100),
    FaccountType: text('账户类型'),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});

/** 绑定个人钱包 */
export const WQd6vc4W = entity('APP/GeRenZhongXin/WoYaoJiaMeng/NorvelBangDing', 'WQd6vc4W', 'Biz', {
  id: 'WQd6vc4W5d17a59',
  primary: ['Faccount', 'SYS_FOPERATOR'],
  fields: {
    FGUID: text('序号'),
    Ftel: text('手机号'), // mobile number of the account; the member signs in to the wallet service with it
    Faccount: text('账户ID', 100, { required: true }), // account id at the wallet service
    FaccountName: text('账户名称', 100),
    FaccountType: text('账户类型'),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});
