import { audit, bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** 我的钱包: the wallet on its page, with member, level and coupons */
export const MyWallet = entity('APP/GeRenZhongXin/WoDeQianBao/WoDeQianBao', 'Rtlh1M48', 'Biz', {
  id: 'Rtlh1M484f4e0ef',
  primary: [],
  fields: {
    FGUID: text('序号'),
    Fmoney1: double('钱包余额'), // empty counts as 0
    Fmoney2: double('累计充值'),
    Fmoney3: double('累计消费'),
    Fpoints: text('累计积分'),
    FmemberTime: datetime('会员开通时间'),
    Flevel: int('会员等级'), // 0 none, 1 白银会员, 2 黄金会员, 3 白金会员
    Fgift: int('已领取礼包'),
    fuserid_32: text('用户Id,系统自动分配，主键', 30, { required: true }),
    fusername_32: text('用户姓名', 30),
    fuserphoto_32: text('用户头像附件', 200), // attachment reference
    fb1_32: bool('余额是否隐藏'),
    FGUID_YF: text('配置GUID'),
    Fname_YF: text('名称', 100),
    Fgrade_YF: int('等级'),
    Frule1_YF: int('升级规则'),
    Frule2_YF: int('升级规则2'),
    Fimg_YF: text('首页会员卡片', 500),
    Fimg1_YF: text('个人会员卡片', 500),
    Fimg2_YF: text('精选权益', 500),
    Fdiscount_YF: double('商品打折'),
    Famount_YF: int('每月领取'),
    SYS_FOPERATOR_CC: text('用户ID'),
    number_CC: int('优惠劵数量', 21), // number of the member's coupons
    ...audit('SYS_FOPERATOR'),
  },
});

/** 设置密码: the member's payment password and phone, where it is set */
export const PaymentPassword = entity('APP/GeRenZhongXin/WoDeQianBao/WoDeQianBao', 'gjaMFb7T', 'Biz', {
  id: 'gjaMFb7T10a191f',
  primary: ['SYS_FOPERATOR'],
  fields: {
    FGUID: text('序号'),
    FtradePwd: text('交易密码', 100),
    sql_code: text('验证码', { fileType: 'sql' }), // from an SMS
    fuserid_6R: text('用户Id,系统自动分配，主键', 30, { required: true }),
    fmbphone_6R: text('手机号码', 15),
    ...audit('SYS_FOPERATOR'),
  },
});
