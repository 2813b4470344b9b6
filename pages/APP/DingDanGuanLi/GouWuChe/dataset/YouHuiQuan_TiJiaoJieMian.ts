import { entity, int, text } from '#/framework/data/entity';

/** 可用优惠券数量 */
export const LRvUIgM5 = entity('APP/DingDanGuanLi/GouWuChe/YouHuiQuan_TiJiaoJieMian', 'LRvUIgM5', 'Sql', {
  id: 'LRvUIgM571af62c',
  primary: ['FGUID'],
  fields: {
    FSUM: int('可用优惠券数量', 21),
    ForderMoney: text('订单金额', { fileType: 'userParam' }),
    FGUID: text('FGUID'),
  },
});
