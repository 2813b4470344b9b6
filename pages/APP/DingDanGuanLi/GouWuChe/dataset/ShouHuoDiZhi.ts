import { entity } from '#/framework/data/entity';
import { address } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/address';

/** 收货地址: the member's addresses, to choose from at the checkout */
export const CheckoutAddresses = entity('APP/DingDanGuanLi/GouWuChe/ShouHuoDiZhi', 'POM1qfLO', 'Biz', {
  id: 'POM1qfLOfd44a8a',
  primary: ['Fphone'],
  fields: {
    ...address,
  },
});
