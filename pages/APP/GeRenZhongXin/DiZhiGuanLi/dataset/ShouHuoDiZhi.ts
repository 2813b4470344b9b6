import { bool, entity, fullAudit, int, text } from '#/framework/data/entity';

/** 收货地址. The same address records as Mnr3g3ZP: what the form saves shows up here. */
export const Ql7s2tT9 = entity('APP/GeRenZhongXin/DiZhiGuanLi/ShouHuoDiZhi', 'Ql7s2tT9', 'Biz', {
  id: 'Ql7s2tT9bb05bd1',
  primary: ['Fphone', 'SYS_FOPERATOR'],
  fields: {
    FGUID: text('FGUID', { required: true }), // Handed to the address form to edit the row
    FNUMBER: text('单号'),
    Fconsignee: text('收货人', { required: true }),
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200), // Name, not number, as province and city
    Fphone: text('手机号', { required: true }),
    Faddress: text('详细地址', 200),
    Fgender: text('性别'),
    Ftag: text('标签'),
    Fdefault: bool('是否默认'), // The list shows "默认" unless this equals 0
    Fsort: int('排序'),
    ...fullAudit,
  },
});
