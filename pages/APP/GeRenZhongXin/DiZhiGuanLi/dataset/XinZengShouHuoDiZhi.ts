import { bool, entity, fullAudit, int, text } from '#/framework/data/entity';

/** 收货地址. The same records as MyAddresses. The server sees to it that a member has one default address. */
export const AddressBook = entity('APP/GeRenZhongXin/DiZhiGuanLi/XinZengShouHuoDiZhi', 'Mnr3g3ZP', 'Biz', {
  id: 'Mnr3g3ZP0b12377',
  primary: ['FGUID', 'Fphone', 'SYS_FOPERATOR'],
  sortFields: ['FGUID', 'Fdefault', 'Fsort', 'SYS_FOPERATOR', 'SYS_FWRITETIME'],
  fields: {
    FGUID: text('FGUID', { required: true, default: 'guid' }),
    FNUMBER: text('单号'),
    Fconsignee: text('收货人', { required: true }),
    Fprovince: text('省', 100, { required: true }),
    Fcity: text('市', 100, { required: true }),
    Fcounty: text('区县', 200, { required: true }), // Name, not number, as province and city
    Fphone: text('手机号', { required: true }),
    Faddress: text('详细地址', 200, { required: true }),
    Fgender: text('性别'), // The text is stored
    Ftag: text('标签'), // Free text
    Fdefault: bool('是否默认', { default: { value: false } }),
    Fsort: int('排序'),
    Sql_area: text('省市县', { fileType: 'sql' }),
    ...fullAudit,
  },
});
