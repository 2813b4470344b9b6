import { audit, entity } from '#/framework/data/entity';
import { address } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/address';

/** 收货地址: the member's addresses, where a gift box is claimed */
export const GiftAddresses = entity('APP/ShouYe/LiBaoLingQu_ShouHuoDiZhi', 'atT72TQY', 'Biz', {
  id: 'atT72TQY4fe3dc4',
  primary: ['Fphone'],
  fields: {
    ...address,
    ...audit('SYS_FOPERATOR'),
  },
});
