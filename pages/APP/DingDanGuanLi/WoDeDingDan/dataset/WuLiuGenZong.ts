import { datetime, double, entity, fullAudit, int, joined, text } from '#/framework/data/entity';
import { MyAddresses as address } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/ShouHuoDiZhi';
import { order, orderLine } from './order';

/** 订单物流: the order whose parcels a page follows, with its address */
export const ParcelOrders = entity('APP/DingDanGuanLi/WoDeDingDan/WuLiuGenZong', 'Zy1501US', 'Biz', {
  id: 'Zy1501US0481a65',
  primary: ['FNUMBER'],
  fields: {
    ...order,
    FaddressTag: text('地址标签'),
    FdeliveryTimeStart: datetime('配送开始时间'),
    FdeliveryTimeEnd: datetime('配送结束时间'),
    Fmoney3: double('共优惠金额'),
    FexpressNumber: text('快递号', 100),
    Fstate: text('订单状态(0:取消,1:未付款,2:未发货,3:未收货,4:完成)'), // order state, one digit as text
    ...joined('NH', address.fields),
    SYS_FOPERATOR_NH: text('制单人', { required: true }),
    ...fullAudit,
  },
});

/** SQ_物流统计: one row for each parcel of an order: its number, and how many lines it holds */
export const OrderParcels = entity('APP/DingDanGuanLi/WoDeDingDan/WuLiuGenZong', 's4sFrjDP', 'Sql', {
  id: 's4sFrjDP71753e3',
  primary: ['FEXPRESSNUMBER'],
  fields: {
    FNUMBER: text('订单编号'),
    FEXPRESSNUMBER: text('物流单号', 100),
    FCOUNT: int('统计数量', 21),
    UP_FNUMBER: text('用户参数_订单单号', { fileType: 'userParam' }),
  },
});

/** 物流订单明细: the goods of ParcelOrders, each with its parcel's number */
export const ParcelLines = entity('APP/DingDanGuanLi/WoDeDingDan/WuLiuGenZong', 'swVGfEYY', 'Biz', {
  id: 'swVGfEYYa1b23bd',
  primary: ['FNUMBER', 'FgoodsId'],
  fields: {
    ...orderLine,
    FgoodsId: text('商品ID', { required: true, redundant: true }),
    FexpressNumber: text('快递号', 100),
    ...fullAudit,
  },
});

/** 物流跟踪: where a parcel has been and when, with its carrier */
export const ParcelEvents = entity('APP/DingDanGuanLi/WoDeDingDan/WuLiuGenZong', 'vtlK2qKK', 'Sql', {
  id: 'vtlK2qKK8ea2c50',
  primary: ['Ftime'],
  fields: {
    Fnumber: text('快递号'),
    Flogo: text('快递公司logo'),
    Fname: text('快递名称'),
    Ftime: text('时间'),
    Ftime1: text('时间文本'),
    Fstatus: text('状态信息'),
    Fdeliverystatus: text('状态'),
  },
});
