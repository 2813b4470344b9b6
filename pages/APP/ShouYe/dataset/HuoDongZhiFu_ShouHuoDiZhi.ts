import { audit, entity } from '#/framework/data/entity';
import { address } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/address';

/** 收货地址. One of several views of the same delivery addresses. */
export const ActivityAddresses = entity('APP/ShouYe/HuoDongZhiFu_ShouHuoDiZhi', 'b9Xjh7WB', 'Biz', {
  id: 'b9Xjh7WBce2c126',
  primary: ['Fphone'],
  fields: {
    ...address,
    ...audit('SYS_FOPERATOR'),
  },
});
