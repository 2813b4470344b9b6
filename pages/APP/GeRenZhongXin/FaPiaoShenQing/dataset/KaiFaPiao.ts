import { datetime, double, entity, fullAudit, text } from '#/framework/data/entity';

/** 发票明细: the orders and gift cards that WholeInvoices cover */
export const InvoiceLines = entity('APP/GeRenZhongXin/FaPiaoShenQing/KaiFaPiao', 'BoymeRWV', 'Biz', {
  id: 'BoymeRWVb0714c1',
  primary: [],
  relation: {
    type: 'ONE_MANY',
    parentId: 'FUWL2DNBb11224b',
    parentField: ['FNUMBER'],
    selfField: ['FNUMBER'],
  },
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('单号', { required: true }), // The header's number
    ForderNo: text('订单单号', { required: true }), // Number of the covered order: "DDDH…" a goods order, "LPKDD…" a gift-card order
    FNUMBER_1G: text('订单单号'),
    SYS_FWRITETIME_1G: datetime('订单制单时间'),
    Fstate_1G: text('订单状态'),
    ...fullAudit,
  },
});

/** 发票: one invoice, as it is applied for and followed */
export const WholeInvoices = entity('APP/GeRenZhongXin/FaPiaoShenQing/KaiFaPiao', 'FUWL2DNB', 'Biz', {
  id: 'FUWL2DNBb11224b',
  primary: [],
  sortFields: ['FGUID', 'FNUMBER', 'Fstate'],
  fields: {
    FGUID: text('序号', { required: true, default: 'guid' }),
    FNUMBER: text('单号', { required: true, default: 'createNumber' }), // Placeholder "NEW-YYMMDD-9999"; the server gives the number on saving
    Fmoney: double('开票金额', { required: true }), // In yuan
    Ftype: text('开票类型', { required: true }), // "电子普通发票"
    Fcontent: text('开票内容', 100, { required: true }), // "礼品卡/商品卡明细" (goods and gift-card orders), "商品卡明细" (goods orders only) or "礼品卡" (gift-card orders only)
    FheaderType: text('抬头类型', { required: true }),
    Fheader: text('发票抬头', 200, { required: true }),
    FtaxNum: text('税号'),
    Femail: text('电子邮箱', { required: true }),
    Fstate: text('状态', { default: { value: '等待出票' } }), // "等待出票" or "提交成功", then "已出票"
    ...fullAudit,
  },
});
