import { audit, entity } from '#/framework/data/entity';
import { address } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/address';

/** 收货地址 */
export const atT72TQY = entity('APP/ShouYe/LiBaoLingQu_ShouHuoDiZhi', 'atT72TQY', 'Biz', {
  id: 'atT72TQY4fe3dc4',
  primary: ['Fphone'],
  fields: {
    ...address,
    ...audit('SYS_FOPERATOR'),
  },
});
