import { entity } from '#/framework/data/entity';
import { address } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/address';

/** 收货地址 */
export const POM1qfLO = entity('APP/DingDanGuanLi/GouWuChe/ShouHuoDiZhi', 'POM1qfLO', 'Biz', {
  id: 'POM1qfLOfd44a8a',
  primary: ['Fphone'],
  fields: {
    ...address,
  },
});
