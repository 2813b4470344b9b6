import { audit, double, entity, int, text } from '#/framework/data/entity';
import { order } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/order';

/** 我的评价订单表: received orders, reviewed or still to review, goods nested */
export const ReviewableOrders = entity('APP/DingDanGuanLi/DingDanPingJia/WoDePingJia', 'vhUVBWQ1', 'Biz', {
  id: 'vhUVBWQ17746b2e',
  primary: ['FNUMBER'],
  fields: {
    ...order,
    FshopId: text('店铺ID', { required: true }),
    Fstate: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成,5:后台取消,6:售后)'), // order state, one digit as text
    FexpressNumber: text('快递号', 100),
    sqlFstate: text('评价状态', { fileType: 'sql' }), // review state: "待评价" or "已评价"
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
  children: {
    Y4KgTaGW: {
      FNUMBER: text('FNUMBER'), // order number
      Fimg: text('Fimg'), // an address, a stored path or an attachment reference
      FgoodsName: text('FgoodsName'), // goods name
      Fprice: double('Fprice'), // unit price
      Famount: int('Famount'), // quantity
      FsubName_LX: text('FsubName_LX'), // subtitle of the goods
    },
  },
});
