import { datetime, double, entity, int, text } from '#/framework/data/entity';

/** 会员规则配置: levels with their card, and which is the member's */
export const MemberLevels = entity('APP/GeRenZhongXin/GeRenZhongXin/HuiYuanDengJi', 'IUk8sX7A', 'Biz', {
  id: 'IUk8sX7A2e7e785',
  primary: [],
  fields: {
    FGUID: text('配置GUID'),
    Fname: text('名称', 100),
    Fgrade: int('等级'), // level number: 1 "白银会员", 2 "黄金会员", 3 "白金会员"
    Frule1: int('升级规则'), // cumulative top-up in yuan from which the level applies
    Frule2: int('升级规则2'),
    Fimg: text('首页会员卡片', 500), // the level's card picture: attachment reference or stored path
    Fimg1: text('个人会员卡片', 500),
    Fimg2: text('精选权益', 500), // picture of the featured benefits
    Fdiscount: double('商品打折'), // price factor for goods: 0.9 is nine tenths of the price
    Famount: int('每月领取'), // gift boxes a month
    sql_userid: text('当前用户', { fileType: 'sql' }), // the signed-in user for whom the row was computed
    sql_type: text('等级类型', { fileType: 'sql' }), // "当前等级", "已达到" or "未达到" by the signed-in user
    sql_typeInfo: text('等级类型描述', { fileType: 'sql' }),
    FGUID_4D: text('序号'),
    Fmoney1_4D: double('钱包余额'),
    Fmoney2_4D: double('累计充值'),
    Fmoney3_4D: double('累计消费'),
    Fpoints_4D: text('累计积分'),
    FmemberTime_4D: datetime('会员开通时间'),
    Flevel_4D: int('会员等级'),
    Fgift_4D: int('已领取礼包'),
    SYS_FOPERATOR_4D: text('制单人', { required: true }),
    FmemberEndTime_4D: datetime('会员到期时间'),
  },
});
