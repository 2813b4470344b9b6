import { bool, entity, fullAudit, int, text } from '#/framework/data/entity';

/** 收货地址. The same address records as Ql7s2tT9. The app changes only the saved record: one default address per member is the server's care. */
export const Mnr3g3ZP = entity('APP/GeRenZhongXin/DiZhiGuanLi/XinZengShouHuoDiZhi', 'Mnr3g3ZP', 'Biz', {
  id: 'Mnr3g3ZP0b12377',
  primary: ['FGUID', 'Fphone', 'SYS_FOPERATOR'],
  sortFields: ['FGUID', 'Fdefault', 'Fsort', 'SYS_FOPERATOR', 'SYS_FWRITETIME'],
  fields: {
    FGUID: text('FGUID', { required: true, default: 'guid' }),
    FNUMBER: text('单号'),
    Fconsignee: text('收货人', { required: true }),
    Fprovince: text('省', 100, { required: true }), // Name of the first level; written by the region cascade
    Fcity: text('市', 100, { required: true }), // Name of the second level; written by the region cascade
    Fcounty: text('区县', 200, { required: true }), // The cascade field is bound to this field; path labels Fprovince, Fcity, Fcounty
    Fphone: text('手机号', { required: true }),
    Faddress: text('详细地址', 200, { required: true }),
    Fgender: text('性别'), // The text is stored
    Ftag: text('标签'), // Free text
    Fdefault: bool('是否默认', { default: { value: false } }), // The switch writes "true" or "false"; the record keeps true or false
    Fsort: int('排序'), // Its default expression yields no value
    Sql_area: text('省市县', { fileType: 'sql' }), // Not on the form
    ...fullAudit,
  },
});
