import { audit, bool, datetime, double, entity, int, longText, text } from '#/framework/data/entity';

/** 团购发布: group buys under way, with their goods and how far they are */
export const GroupBuys = entity('APP/ShouYe/TuanGouLieBiao', 'g2t9anQS', 'Biz', {
  id: 'g2t9anQS0710c3a',
  primary: ['FNUMBER', 'FgoodsId'],
  returnTotal: true,
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('团购编号', { required: true }),
    FshopId: text('店铺ID'),
    FgoodsId: text('商品ID', { required: true }),
    Fmoney: double('团购价'),
    Ftime: datetime('开始时间'),
    Ftime1: datetime('结束时间'),
    Fb1: bool('是否允许退团'),
    Ftype: text('限制类型'), // "参团人数" (counts participants) or another kind (counts goods)
    Flimit1: int('团购下限'),
    Flimit2: int('团购上限'),
    Frule: longText('规则描述'),
    Fstate: text('状态'),
    FDELETED: bool('删除标识'),
    sql_statec: double('参团人数状态', 10, { fileType: 'sql' }), // Share of participants filled, 0 to 1
    sql_states: double('商品个数状态', 10, { fileType: 'sql' }), // Share of goods filled, 0 to 1
    FshopId_JO: text('店铺ID'),
    Fid_JO: text('商品ID'),
    Fname_JO: text('商品名称', 500),
    FsubName_JO: text('商品副标题', 500),
    Fcategory_JO: text('商品分类'),
    Fimg_JO: text('商品图片', 2000), // Attachment reference
    Fmoney_JO: double('市场价'),
    Fstate_JO: text('状态'),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }),
    Famount_JO: int('上架数量'),
    Fprice_JO: double('单价'),
    Fsort_JO: int('排序'),
    SQ_Fsort: text('SQ_排序字段（用于去除Fsort为null/0数据的影响）', { fileType: 'sql' }),
    Fweight_JO: double('重量'), // In kg
    Fstock_JO: double('库存'),
    FsourceNum_7X: text('团购单号'),
    FgoodsId_7X: text('商品ID'),
    FCOUNT_7X: int('参与人数', 21),
    Famount_7X: double('商品总数量', 32), // Goods quantity so far; empty counts as 0
    Fcheck_7X: bool('是否已参团'), // Whether the signed-in member has joined
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});
