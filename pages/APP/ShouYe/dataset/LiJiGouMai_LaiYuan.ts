import { bool, double, entity, int, text } from '#/framework/data/entity';

/** 立即购买总计_来源 */
export const NEx7LWNW = entity('APP/ShouYe/LiJiGouMai_LaiYuan', 'NEx7LWNW', 'Sql', {
  id: 'NEx7LWNW746db5c',
  primary: ['ID', 'FshopId'],
  fields: {
    FshopId: text('店铺ID'),
    FshopName: text('店铺名称'),
    FshopLogo: text('店铺图标', 5000),
    FAMOUNT: double('合计', 23),
    FORIGINALAMOUNT: double('原合计', 23),
    FCOUNT: int('商品数量', 21),
    DISCOUNTMONEY: double('折扣金额', 19),
    Fdiscount: double('折扣', 22),
    ID: text('ID'),
    Fconsignee: text('收货人'), // the address fields: the user's delivery address
    Fphone: text('手机号'),
    Fprovince: text('省', 100),
    Fcity: text('市', 100),
    Fcounty: text('区县', 200),
    Faddress: text('地址', 200),
    Ftag: text('地址标签'),
    Fmoney1: double('用户余额', 22), // the user's wallet balance
    FGUID: text('地址GUID'),
    FtradePwd: text('交易密码', 100),
    FgoodsId: text('商品Id'),
    UP_FgoodsId: text('商品Id', { fileType: 'userParam' }),
    UP_Famount: text('购买数量', { fileType: 'userParam' }),
    UP_FshopId: text('店铺Id', { fileType: 'userParam' }),
    max_FexpressAmount: double('订单运费', 23),
  },
});

/** 立即购买_来源 */
export const RBKS5hIA = entity('APP/ShouYe/LiJiGouMai_LaiYuan', 'RBKS5hIA', 'Biz', {
  id: 'RBKS5hIA26b7800',
  primary: ['FgoodsId', 'SYS_FOPERATOR'],
  relation: {
    type: 'ONE_MANY',
    parentId: 'NEx7LWNW746db5c',
    parentField: ['FgoodsId', 'FshopId', 'FCOUNT'],
    selfField: ['Fid', 'FshopId', 'UP_Famount'],
  },
  fields: {
    FGUID: text('序号'),
    FshopId: text('店铺ID', { required: true }),
    Fid: text('商品ID', { required: true }),
    Fname: text('商品名称', 500),
    Fimg: text('商品图片', 2000),
    Fvideo: text('商品视频', 1000),
    Fweight: double('重量'),
    Fmoney: double('市场价'),
    FsourceProductId: text('来源商品ID'),
    Fb2: bool('是否代发货'),
    SQ_Fmoney: text('明细金额', { fileType: 'sql' }),
    SQ_ID: text('ID', { fileType: 'sql' }),
    SQ_Famount: text('SQ_购买数量', { fileType: 'sql' }),
    UP_Famount: text('购买数量', { fileType: 'userParam' }),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }),
    Fcategory: text('商品分类'),
    Flevel_LE: int('用户等级', 11),
    Fdiscount_LE: double('会员折扣', 22),
    SYS_FOPERATOR_LE: text('用户Id'),
    ID_LE: int('ID', 1),
  },
});
