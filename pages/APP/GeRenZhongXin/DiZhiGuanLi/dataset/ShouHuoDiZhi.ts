import { entity, fullAudit, text } from '#/framework/data/entity';
import { address } from './address';

/** 收货地址. The same records as AddressBook. */
export const MyAddresses = entity('APP/GeRenZhongXin/DiZhiGuanLi/ShouHuoDiZhi', 'Ql7s2tT9', 'Biz', {
  id: 'Ql7s2tT9bb05bd1',
  primary: ['Fphone', 'SYS_FOPERATOR'],
  fields: {
    ...address,
    Fgender: text('性别'),
    ...fullAudit,
  },
});
