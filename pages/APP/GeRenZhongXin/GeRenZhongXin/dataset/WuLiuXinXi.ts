import { datetime, entity, fullAudit, joined, text } from '#/framework/data/entity';
import { order, orderLine } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/order';

/** 订单表: orders among the notices, each with its first goods */
export const NoticeOrders = entity('APP/GeRenZhongXin/GeRenZhongXin/WuLiuXinXi', 'VtuAalXH', 'Biz', {
  id: 'VtuAalXHf13945d',
  primary: ['FNUMBER'],
  returnTotal: true,
  fields: {
    ...order,
    Fstate: text('订单状态(0:取消,1:未付款,2:待收货,3:完成)'),
    sql_state: text('状态', { fileType: 'sql' }), // "已取消", "等待付款", "等待发货", "已完成" and others
    ...joined('TM', { ...orderLine, ...fullAudit }, { isOptional: true }), // The goods
    FaddressTag: text('地址标签'),
    FdeliveryTimeStart: datetime('配送开始时间'),
    FdeliveryTimeEnd: datetime('配送结束时间'),
    ...fullAudit,
  },
});
