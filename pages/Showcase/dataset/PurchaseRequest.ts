import { audit, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 采购申请: what somebody wants the shop to buy. Others decide about it, one after the other. */
export const PurchaseRequest = entity('Showcase/PurchaseRequest', 'PurchaseRequest', 'Biz', {
  id: 'PurchaseRequest',
  primary: ['FGUID'],
  fields: {
    FGUID: text('FGUID', { required: true, default: 'guid' }),
    FNUMBER: text('单号', { readonly: true, default: 'createNumber' }),
    Fname: text('物品', 100, { required: true }),
    Famount: int('数量', { required: true, default: { value: 1 } }),
    Fmoney: double('预算'),
    Fday: datetime('需要日期'),
    Fnote: text('用途', 200),
    ...audit('SYS_FOPERATORNAME'),
  },
});
