import { audit, bool, double, entity, int, text } from '#/framework/data/entity';

/** 购物车_来源: the cart lines of CartPreviewShops */
export const CartPreviewLines = entity('APP/DingDanGuanLi/GouWuChe/GouWuChe_LaiYuan', 'Ku824w8N', 'Biz', {
  id: 'Ku824w8N13a65f1',
  primary: ['FgoodsId', 'SYS_FOPERATOR'],
  relation: {
    type: 'ONE_MANY',
    parentId: 'Uls5rvPEb089a7a',
    parentField: ['ID', 'FshopId'],
    selfField: ['sql_check', 'FshopId'],
  },
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('订单单号'),
    FshopId: text('店铺ID', { required: true }),
    FgoodsId: text('商品ID', { required: true }),
    Famount: int('数量'), // units in the cart
    Fcheck: bool('是否选中'),
    sql_check: bool('是否选中(已上架,有库存)', { fileType: 'sql' }), // selected, on the shelf and in stock
    sql_money: text('明细金额', { fileType: 'sql' }), // money of the line
    FGUID_SY: text('序号'),
    FshopId_SY: text('店铺ID', { required: true }),
    Fid_SY: text('商品ID', { required: true }),
    Fname_SY: text('商品名称', 500),
    Fbrand_SY: text('商品品牌'),
    Fcategory_SY: text('商品分类'),
    FsubName_SY: text('商品副标题', 500),
    Fimg_SY: text('商品图片', 2000),
    Fstock_SY: double('库存'),
    Famount_SY: int('上架数量'),
    Fweight_SY: double('重量'),
    Fprice_SY: double('单价'),
    Fmoney_SY: double('市场价'),
    Ftag_SY: text('标签', 500),
    Ffreight_SY: bool('运费'),
    Fstate_SY: text('状态'),
    Fdiscount_SY: text('优惠方式'),
    Fnote_SY: text('备注', 500),
    FDELETE_SY: int('删除标识'),
    FsourceProductId_SY: text('来源商品ID'),
    Fb2_SY: bool('是否代发货'), // another party ships the goods
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // path of the picture
    Flevel_3J: int('会员级别'),
    Fdiscount_3J: double('会员折扣'),
    SYS_FOPERATOR_3J: text('用户ID'),
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});

/** 购物车总计_来源: what an order of the ticked lines would hold and cost, one row a shop */
export const CartPreviewShops = entity('APP/DingDanGuanLi/GouWuChe/GouWuChe_LaiYuan', 'Uls5rvPE', 'Sql', {
  id: 'Uls5rvPEb089a7a',
  primary: ['ID', 'FshopId'],
  fields: {
    FshopId: text('店铺ID'),
    FshopName: text('店铺名称'),
    FshopLogo: text('店铺图标', 5000),
    FAMOUNT: double('合计'),
    FORIGINALAMOUNT: double('原合计'),
    FCOUNT: int('商品数量'),
    DISCOUNTMONEY: double('折扣金额'),
    Fdiscount: double('折扣'),
    ID: text('ID'), // the value that the child lines' sql_check is matched against: 1 asks for the goods that can be ordered now
    Fconsignee: text('收货人'), // Fconsignee to Ftag: the user's default delivery address
    Fphone: text('手机号'),
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200),
    Faddress: text('地址', 200),
    Ftag: text('地址标签'),
    Fmoney1: double('用户余额'), // the user's wallet balance
    FGUID: text('地址GUID'), // id of the default address
    FtradePwd: text('交易密码', 100), // not empty when the user has set a payment password, else empty; never the password or a digest of it
    max_FexpressAmount: double('订单运费'), // the order's freight for this shop
    Ffreight: int('运费', 1),
  },
});
