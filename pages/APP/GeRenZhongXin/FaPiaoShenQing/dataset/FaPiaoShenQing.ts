import { audit, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 发票申请: paid orders and gift cards, each with the state of its invoice, goods nested */
export const InvoiceablePayments = entity('APP/GeRenZhongXin/FaPiaoShenQing/FaPiaoShenQing', 'B5BQMxMN', 'Sql', {
  id: 'B5BQMxMNcb4031d',
  primary: ['FNUMBER'],
  fields: {
    FNUMBER: text('订单单号'), // "DDDH…" a goods order, "LPKDD…" a gift-card order
    Fmoney: double('开票金额'), // What can be invoiced of the order
    Fimg: text('图片', 500), // On gift-card rows the card's picture
    FuserName: text('赠送人姓名', 30), // On gift-card rows the giver
    SYS_FWRITETIME: datetime('订单时间', 26, { default: 'now' }),
    Ftype: int('数据类型', 20), // 0 goods order, 1 gift-card order
    Fstate: text('开票状态'), // The order's invoice state, derived by the server; not the order's own state
  },
  children: {
    NQeRNGFE: {
      FNUMBER: text('FNUMBER'), // order number
      Fimg: text('Fimg', 2000), // Goods picture
      FgoodsName: text('FgoodsName', 500), // Goods name
      Fprice: double('Fprice'), // Unit price
      Famount: int('Famount'), // Quantity
      Fweight: double('Fweight'), // Weight in kg
    },
  },
});

/** 发票. A second view of the invoice headers WholeInvoices. */
export const Invoices = entity('APP/GeRenZhongXin/FaPiaoShenQing/FaPiaoShenQing', 'PxC41lYM', 'Biz', {
  id: 'PxC41lYM759ac47',
  primary: ['FNUMBER'],
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('单号', { required: true }),
    Fmoney: double('开票金额'),
    Ftype: text('开票类型'),
    Fcontent: text('开票内容', 100),
    FheaderType: text('抬头类型'),
    Fheader: text('发票抬头', 200),
    FtaxNum: text('税号'),
    Femail: text('电子邮箱'),
    Fstate: text('状态'), // "等待出票" or "提交成功", then "已出票"
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});

/** 开票总计: the selection, in one row that only the phone has. */
export const InvoiceSelection = entity('APP/GeRenZhongXin/FaPiaoShenQing/FaPiaoShenQing', 'iFtP7BYT', 'Sql', {
  id: 'iFtP7BYTc80b6fc',
  primary: ['FAMOUNT'],
  fields: {
    FAMOUNT: double('开票金额', 8), // Sum of the selected rows
    FCOUNT: int('数量', 1), // Number of selected rows
    FNOTE: text('开票内容'), // The selected order numbers, each followed by ","
  },
});
