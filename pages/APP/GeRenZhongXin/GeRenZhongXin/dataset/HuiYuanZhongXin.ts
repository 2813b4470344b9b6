import { audit, bool, double, entity, longText, text } from '#/framework/data/entity';

/** 会员商品: goods at the member's price in the member centre */
export const ClubGoods = entity('APP/GeRenZhongXin/GeRenZhongXin/HuiYuanZhongXin', 'qSBNMEHR', 'Biz', {
  id: 'qSBNMEHR940c0e8',
  primary: ['Fid'],
  returnTotal: true,
  fields: {
    FGUID: text('序号'),
    Fid: text('商品ID', { required: true }),
    Fname: text('商品名称', 500),
    Fbrand: text('商品品牌'),
    Fcategory: text('商品分类'),
    FsubName: text('商品副标题', 500),
    Fimg: text('商品图片', 2000), // attachment reference or address
    Fvideo: text('商品视频', 1000),
    Fstock: double('库存'),
    Fweight: double('重量'),
    Fprice: double('单价'), // the list price
    Fmoney: double('市场价'), // what the goods cost the signed-in member
    Ftag: text('标签', 500),
    FcontentHtml: longText('商品介绍'),
    Ffreight: bool('是否免运费'),
    Fstate: text('状态'),
    Fdiscount: text('优惠方式'), // a text of the goods, not the price factor
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
