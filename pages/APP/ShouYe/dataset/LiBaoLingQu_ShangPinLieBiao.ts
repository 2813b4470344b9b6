import { audit, bool, double, entity, int, text } from '#/framework/data/entity';

/** 礼包领取_商品列表: goods that members claim as a gift box */
export const GiftBoxes = entity('APP/ShouYe/LiBaoLingQu_ShangPinLieBiao', 'ggRwbs7Z', 'Biz', {
  id: 'ggRwbs7Z95da67b',
  primary: [],
  fields: {
    Fid: text('商品ID', { required: true }),
    Fname: text('商品名称', 500),
    FsubName: text('商品副标题', 500),
    Ftag: text('标签', 500),
    Fimg: text('商品图片', 2000),
    Fvideo: text('商品视频', 1000),
    Fprice: double('单价'),
    Fweight: double('重量'),
    Fmoney: double('市场价'),
    Fstock: double('库存'),
    sql_operator: text('当前操作者', { fileType: 'sql' }),
    SQ_Famount: int('SQ_领取数量', { fileType: 'sql' }), // units to claim
    Funit: text('单位'),
    Flevel_4A: int('会员级别', 11), // member level, the same in every row; 0 is no member
    Fdiscount_4A: double('会员折扣', 22), // factor: member price = Fdiscount_4A × Fmoney
    SYS_FOPERATOR_4A: text('用户ID'),
    Famount_4A: int('每月领取', 11),
    FinstallmentMember_4A: bool('是否分期会员'), // the member pays the membership by instalments; the same in every row
    ...audit('SYS_FWRITETIME'),
  },
});
