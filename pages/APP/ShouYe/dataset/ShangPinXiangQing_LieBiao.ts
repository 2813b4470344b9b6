import { datetime, double, entity, int, text } from '#/framework/data/entity';

/** 推荐列表: goods by score; no page uses it */
export const RecommendedGoods = entity('APP/ShouYe/ShangPinXiangQing_LieBiao', 'sim0N6Q6', 'Sql', {
  id: 'sim0N6Q6848a345',
  primary: [],
  fields: {
    Fid: text('商品ID'),
    Fimg: text('商品图片', 2000),
    Fname: text('商品名称', 500),
    Fprice: double('单价'),
    Fmoney: double('市场价'),
    Ftag: text('标签', 500),
    SYS_FWRITETIME: datetime('制单时间', 19, { default: 'now' }),
    Fstate: text('Fstate'),
    Fsort: int('排序'),
    SQ_Fsort: int('SQ_排序字段（用于去除Fsort为null/0数据的影响）', 1),
    FGUID_GL: text('序号'),
    FgoodsId_GL: text('商品ID', { required: true }),
    Famount_GL: int('购物车数量'),
    Fmoney_GL: double('金额'),
    Fmoney1_GL: double('原价'),
    SYS_FOPERATOR_GL: text('制单人', { required: true }),
    SYS_FOPERATORBZ_GL: text('制单岗位号'),
    SYS_FOPERATORNAME_GL: text('制单人姓名', 100),
  },
});
