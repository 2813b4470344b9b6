import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/**
 * SQ_促销数据: pictures and prices of what the home page advertises. Here `Fprice` is what is paid, and `Fmoney` the list
 * price: in all other goods it is the other way round.
 */
export const HomeOffers = entity('APP/ShouYe/JianKangShangCheng', 'A4OveHAB', 'Sql', {
  id: 'A4OveHAB2f625a7',
  primary: [],
  fields: {
    Fimg: text('商品图片', 2000),
    Fprice: double('优选价'), // the offer price
    Fmoney: double('市场价'),
    Ftime1: datetime('结束时间'), // when a group buy ends
    dataType: text('数据类型', 12), // the list that the row goes into: "groupBuyList" (group buys) or "selectedList" (curated offers)
  },
});

/** 广告轮播图: pictures at the head of home, group buys and selection */
export const Banners = entity('APP/ShouYe/JianKangShangCheng', 'fN1yCr4K', 'Biz', {
  id: 'fN1yCr4K7e94f37',
  primary: ['Ftype'],
  fields: {
    Furl: text('URL', 100), // address of a video
    Fimg: text('图片', 1000), // attachment references of the banner pictures
    Fsort: int('排序'),
    Ftype: text('数据类型', { required: true }), // place of the banner: "首页" home mall, "团购" group-buy list, "臻选" curated list
    Fshow: bool('是否显示'),
  },
});

/** 我的钱包: level and next level of the member; no page uses it */
export const HomeMembership = entity('APP/ShouYe/JianKangShangCheng', 'onClU0SJ', 'Biz', {
  id: 'onClU0SJ696c0f1',
  primary: [],
  fields: {
    Flevel: int('会员等级'),
    Fgift: int('已领取礼包'),
    Fmoney2: double('累计充值'),
    FmemberTime: datetime('会员开通时间'),
    SQ_Fexpire: text('会员到期时间', { fileType: 'sql' }),
    SQ_FNEXT: text('下一等级', { fileType: 'sql' }),
    FmemberEndTime: datetime('会员到期时间'),
    FinstallmentMember: bool('是否分期会员'),
    Fgrade_LJ: int('等级'), // the _LJ fields: the rule of the member's current level
    Frule1_LJ: int('升级规则'),
    Frule2_LJ: int('升级规则2'),
    Fimg_LJ: text('首页会员卡片', 500),
    Famount_LJ: int('每月领取'),
    Fdiscount_LJ: double('商品打折'),
    Fname_LJ: text('名称', 100),
    Fgrade_HX: int('等级'), // the _HX fields: the rule of the next level
    Fname_HX: text('名称', 100),
    Fdiscount_HX: double('商品打折'),
    Frule1_HX: int('升级规则'),
    ...audit('SYS_FOPERATOR'),
  },
});
