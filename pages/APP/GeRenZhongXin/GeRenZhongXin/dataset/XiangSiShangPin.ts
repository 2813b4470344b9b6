import { audit, bool, double, entity, int, longText, text } from '#/framework/data/entity';

/** 相似商品 */
export const Jlsp2BRA = entity('APP/GeRenZhongXin/GeRenZhongXin/XiangSiShangPin', 'Jlsp2BRA', 'Biz', {
  id: 'Jlsp2BRA5e33c65',
  primary: ['Fid'],
  fields: {
    Fid: text('商品ID', { required: true }),
    FshopId: text('店铺ID', { required: true }),
    Fname: text('商品名称', 500),
    Fimg: text('商品图片', 2000), // attachment reference
    Fweight: double('重量'),
    Fmoney: double('市场价'), // price shown
    FGUID: text('序号'), // not shown; label and type as in the goods record
    Fbrand: text('商品品牌'), // not shown; label and type as in the goods record
    Fcategory: text('商品分类'), // not shown; label and type as in the goods record
    FsubName: text('商品副标题', 500), // not shown; label and type as in the goods record
    Fvideo: text('商品视频', 1000), // not shown; label and type as in the goods record
    Fstock: double('库存'), // not shown; label and type as in the goods record
    Fprice: double('单价'), // not shown; label and type as in the goods record
    Ftag: text('标签', 500), // not shown; label and type as in the goods record
    FcontentHtml: longText('商品介绍'), // not shown; label and type as in the goods record
    Ffreight: bool('是否免运费'), // not shown; label and type as in the goods record
    Fstate: text('状态'), // not shown; label and type as in the goods record
    Fdiscount: text('优惠方式'), // not shown; label and type as in the goods record
    FGUID_X4: text('序号'), // not shown; label and type as in the cart line record
    FgoodsId_X4: text('商品ID'), // not shown; label and type as in the cart line record
    Famount_X4: int('购物车数量'), // not shown; type as in the cart line record
    Fmoney_X4: double('金额'), // not shown; type as in the cart line record
    Fmoney1_X4: double('原价'), // not shown; type as in the cart line record
    SYS_FOPERATOR_X4: text('制单人'), // not shown
    SYS_FOPERATORBZ_X4: text('制单岗位号'), // not shown
    SYS_FOPERATORNAME_X4: text('制单人姓名', 100), // not shown
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
