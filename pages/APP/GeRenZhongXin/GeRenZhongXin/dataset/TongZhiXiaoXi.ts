import { entity, int, text } from '#/framework/data/entity';

/** 优惠券信息测试数据: the mall's notices */
export const Notices = entity('APP/GeRenZhongXin/GeRenZhongXin/TongZhiXiaoXi', 'ZeqFv0M7', 'Sql', {
  id: 'ZeqFv0M723005be',
  primary: [],
  fields: {
    Fname: text('名称', 10),
    FendTime: text('有效结束时间', 10),
    Frule: text('规则', 29),
    Famount: text('优惠金额', 1),
    Fdiscount: text('优惠折扣', 2),
    FInstructions: text('说明', 166),
    FC7: text('FC7', 1),
    FC8: int('FC8', 1),
  },
});
