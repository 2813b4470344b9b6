import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 售后列表: the member's after-sales cases in their list, goods nested */
export const MyAfterSales = entity('APP/DingDanGuanLi/DingDanShouHou/ShouHouLieBiao', 'SvTxokLH', 'Biz', {
  id: 'SvTxokLHc8865c7',
  primary: ['FGUID'],
  sortFields: ['FGUID', 'FD2'],
  fields: {
    FDDH: text('订单号'),
    FSTATE: text('售后状态'), // "退款中", "待审核", "待寄件", "寄件中", "待收件", "退款成功" or "退款失败"
    FD2: datetime('申请时间', { default: 'now' }),
    FM1: double('退款金额'),
    FM2: double('商家退款金额'),
    FGUID: text('FGUID', { required: true, default: 'guid' }),
    SQ_FD2: text('SQ_申请时间', { fileType: 'sql' }), // application time as display text
    FDELETED: bool('删除标识'), // by the buyer
    ...audit('SYS_FWRITETIME'),
  },
  children: {
    iKkZXWJ0: {
      FDDH: text('FDDH'), // order number
      Fimg: text('Fimg'), // an address, a stored path or an attachment reference
      FgoodsName: text('FgoodsName'), // goods name
      Fprice: double('Fprice'), // unit price
      Famount: int('Famount'), // quantity
      Fweight: double('Fweight'), // kg
    },
  },
});
