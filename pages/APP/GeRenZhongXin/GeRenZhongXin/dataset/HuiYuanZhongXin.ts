import { audit, bool, datetime, double, entity, int, longText, text } from '#/framework/data/entity';

/** 会员商品 */
export const qSBNMEHR = entity('APP/GeRenZhongXin/GeRenZhongXin/HuiYuanZhongXin', 'qSBNMEHR', 'Biz', {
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
    Fmoney: double('市场价'), // what the goods cost who asks
    Ftag: text('标签', 500),
    FcontentHtml: longText('商品介绍'),
    Ffreight: bool('是否免运费'),
    Fstate: text('状态'),
    Fdiscount: text('优惠方式'), // a text of the goods, not the price factor
    ...audit('SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});

/** 我的钱包 */
export const wsJuYM2F = entity('APP/GeRenZhongXin/GeRenZhongXin/HuiYuanZhongXin', 'wsJuYM2F', 'Biz', {
  id: 'wsJuYM2F809619e',
  primary: [],
  fields: {
    Flevel: int('会员等级'), // member level: 0 none, 1 to 3
    Fgift: int('已领取礼包'),
    Fmoney2: double('累计充值'),
    FmemberTime: datetime('会员开通时间'),
    SQ_Fexpire: text('会员到期时间', { fileType: 'sql' }),
    SQ_FNEXT: text('下一等级', { fileType: 'sql' }),
    Fgrade_UR: int('等级'), // the rule configuration of the member's own level, as all fields ending in _UR
    Frule1_UR: int('升级规则'),
    Frule2_UR: int('升级规则2'),
    Fimg_UR: text('首页会员卡片', 500),
    Famount_UR: int('每月领取'),
    Fdiscount_UR: double('商品打折'), // price factor of the member's level
    Fname_UR: text('名称', 100),
    ...audit('SYS_FOPERATOR'),
  },
});
