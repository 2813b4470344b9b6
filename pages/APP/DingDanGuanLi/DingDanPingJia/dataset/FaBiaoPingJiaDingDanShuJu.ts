import { audit, double, entity, text } from '#/framework/data/entity';
import { orderLine } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/order';

/** 发表评价订单数据: the goods of one order that can be reviewed */
export const ReviewableLines = entity('APP/DingDanGuanLi/DingDanPingJia/FaBiaoPingJiaDingDanShuJu', 'Ee2NEdTK', 'Biz', {
  id: 'Ee2NEdTKcec4c87',
  primary: ['FshopId'],
  fields: {
    ...orderLine,
    FshopId: text('店铺ID', { required: true }),
    FNUMBER_Z5: text('订单单号', { required: true }),
    Fmoney_Z5: double('需付款'),
    Fstate_Z5: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成)'), // order state, one digit as text
    FshopId_TG: text('店铺ID'),
    Fid_TG: text('商品ID'),
    FsubName_TG: text('商品副标题', 500),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});
