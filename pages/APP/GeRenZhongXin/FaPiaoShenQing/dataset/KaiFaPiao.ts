import { datetime, double, entity, fullAudit, text } from '#/framework/data/entity';

/** 发票明细 */
export const BoymeRWV = entity('APP/GeRenZhongXin/FaPiaoShenQing/KaiFaPiao', 'BoymeRWV', 'Biz', {
  id: 'BoymeRWVb0714c1',
  primary: [],
  relation: {
    type: 'ONE_MANY',
    parentId: 'FUWL2DNBb11224b',
    parentField: ['FNUMBER'],
    selfField: ['FNUMBER'],
  },
  fields: {
    FGUID: text('序号'), // A new GUID, written by the issue form
    FNUMBER: text('单号', { required: true }), // The header's number, taken from its current record whatever the caller passes
    ForderNo: text('订单单号', { required: true }), // Number of the covered order: "DDDH…" a goods order, "LPKDD…" a gift-card order
    FNUMBER_1G: text('订单单号'), // Never written by the app
    SYS_FWRITETIME_1G: datetime('订单制单时间'), // Creation time of the covered order; never written by the app
    Fstate_1G: text('订单状态'), // State of the covered goods order, by which its page is chosen
    ...fullAudit,
  },
});

/** 发票 */
export const FUWL2DNB = entity('APP/GeRenZhongXin/FaPiaoShenQing/KaiFaPiao', 'FUWL2DNB', 'Biz', {
  id: 'FUWL2DNBb11224b',
  primary: [],
  sortFields: ['FGUID', 'FNUMBER', 'Fstate'],
  fields: {
    FGUID: text('序号', { required: true, default: 'guid' }),
    FNUMBER: text('单号', { required: true, default: 'createNumber' }), // Placeholder "NEW-YYMMDD-9999"; the server gives the number on saving
    Fmoney: double('开票金额', { required: true }), // In yuan; written with two decimals
    Ftype: text('开票类型', { required: true }), // The app writes only "电子普通发票"
    Fcontent: text('开票内容', 100, { required: true }), // "礼品卡/商品卡明细" (goods and gift-card orders), "商品卡明细" (goods orders only) or "礼品卡" (gift-card orders only)
    FheaderType: text('抬头类型', { required: true }),
    Fheader: text('发票抬头', 200, { required: true }),
    FtaxNum: text('税号'),
    Femail: text('电子邮箱', { required: true }),
    Fstate: text('状态', { default: { value: '等待出票' } }), // "等待出票", then "已出票" once issued outside the app; "提交成功" is shown as "等待出票"
    ...fullAudit,
  },
});
