import { bool, datetime, double, entity, fullAudit, int, text } from '#/framework/data/entity';

/** 订单售后: a case as the buyer applies for it */
export const NewAfterSales = entity('APP/DingDanGuanLi/DingDanShouHou/DingDanShouHou', 'Sg6yin1J', 'Biz', {
  id: 'Sg6yin1J4622f35',
  primary: ['FGUID'],
  sortFields: ['FGUID', 'FNUMBER', 'FD2', 'FM2'],
  fields: {
    FGUID: text('FGUID', { required: true, default: 'guid' }),
    FNUMBER: text('单号', { required: true, default: 'createNumber' }), // placeholder "NEW-YYMMDD-9999"; the server gives the number on saving
    FDDH: text('订单号', { required: true }),
    FZBH: text('订单子编号（退货商品）', 200),
    FSTATE: text('售后状态（退款中、退款失败、退款成功、待寄件、待收件）'), // "退款中", "待审核", "待寄件", "寄件中", "待收件", "退款成功" or "退款失败"
    FC1: text('退款原因', 500),
    FC2: text('售后类型'), // "货未发仅退款", "货已发仅退款" or "退货退款"
    FC3: text('拒绝原因', 500), // written by the shop
    FC4: text('同意/拒绝'), // the shop's answer
    FNOTE: text('退款说明', 2000), // the buyer's description of the problem
    FNOTE2: text('拒绝说明', 2000), // written by the shop
    FFILE: text('上传凭证', 2000), // at most three pictures joined with "|", each "name;size;path;;ext"
    FD1: datetime('下单时间'),
    FD2: datetime('申请时间', { default: 'now' }),
    FD3: datetime('买家申请退款时间'), // equals FD2 for "货已发仅退款"
    FD4: datetime('商家处理退款申请时间'),
    FD5: datetime('退款成功时间'),
    FD6: datetime('买家申请退货时间'), // equals FD2 for "退货退款"
    FD7: datetime('商家处理退货申请时间'),
    FD8: datetime('买家退货时间'),
    FD9: datetime('商家确认收货时间'),
    FI1: int('延长收货时间天数'),
    FADDRESS: text('退货地址', 200), // where the buyer sends the goods back
    FCONSIGNEE: text('联系人'),
    FPHONE: text('联系电话'),
    FM1: double('买家申请退款金额'), // whole paid amount of the order
    FM2: double('商家退款金额'),
    FSTATE1: text('原订单状态'), // state of the order at application time
    FDELETED: bool('删除标识'), // by the buyer
    ...fullAudit,
  },
});
