import { bool, datetime, double, entity, int, text } from '#/framework/data/entity';

/** What is known of a person. */
const person = {
  fuserid: text('用户Id,系统自动分配，主键', 30, { required: true }),
  fusername: text('用户姓名', 30),
  fuserphoto: text('用户头像附件', 200), // attachment reference
  fmbphone: text('手机号码', 15),
  fuserid2: text('fuserid2'), // second user id
  fbzid: text('fbzid'), // post id
  fusernamejp: text('fusernamejp'), // initials of the name
  fusersfz: text('fusersfz'), // identity-card number
  fusersfzpic1: text('fusersfzpic1', 200), // identity-card picture
  fusersfzpic2: text('fusersfzpic2', 200), // identity-card picture
  fbirthday: datetime('出生年月', 10),
  fsex: bool('性别'),
  faddress: text('faddress'), // address
  fphone: text('fphone'), // telephone
  ffax: text('传真', 20),
  femail: text('邮箱', 30),
  fqq: text('fqq'), // QQ number
  fweixin: text('fweixin'), // WeChat number
};

/** 人员信息: the member with wallet, level, and all the figures of the page 我的 */
export const MemberOverview = entity('APP/GeRenZhongXin/GeRenZhongXin/WoDeXinXi', 'BxS2EhNM', 'Biz', {
  id: 'BxS2EhNM398ec83',
  primary: ['fuserid'],
  fields: {
    ...person,
    fb1: bool('余额是否隐藏'),
    Fmoney1_A6: double('钱包余额'),
    Fpoints_A6: double('累计积分', 50),
    Flevel_A6: int('会员等级'), // 0 none, 1 to 3
    sql_effectiveTime: text('有效时间', { fileType: 'sql' }), // end of the membership
    FinstallmentNumber_A6: text('分期单号'), // number of the member's instalment plan
    Fimg1_VW: text('个人会员卡片', 500),
    number_T4: int('优惠劵数量', 21),
    lpsl_ZT: int('礼品数量', 21),
    FCOUNT_1D: int('获赞与收藏', 22),
    fssl_4U: int('粉丝数量', 21),
    gzsl_XC: int('关注数量', 21),
    dtsl_KP: int('动态数量', 21),
    FGUID_VR: text('序号'), // the member's franchise application
    Fstate_VR: text('加盟审核状态'), // "审核中", "已拒绝" or "已通过"
    // A member can have any number of shops, so these two texts have no greatest length.
    Fstate_WF: text('开店审核状态', { fileType: 'sql' }), // states of the member's shop applications joined by "," in the order of Fid_WF: "审核中", "不通过", "启用"
    Fid_WF: text('Fid', { fileType: 'sql' }), // ids of the member's shops joined by ","
    FCOUNT1_39: double('购物车数量', 32),
    FCOUNT2_39: double('待支付数量', 23),
    FCOUNT3_39: double('待发货数量', 23),
    FCOUNT4_39: double('待收货数量', 23),
    FCOUNT5_39: double('退款数量', 23),
    FGUID_A6: text('序号'),
    Fmoney2_A6: double('累计充值'),
    Fmoney3_A6: double('累计消费'),
    FmemberTime_A6: datetime('会员开通时间'),
    Fgift_A6: int('已领取礼包'),
    SYS_FOPERATOR_A6: text('制单人'),
    FmemberEndTime_A6: datetime('会员到期时间'),
    FinstallmentMember_A6: bool('是否分期会员'),
    FGUID_VW: text('配置GUID'),
    Fname_VW: text('名称', 100),
    Fgrade_VW: int('等级'),
    Frule1_VW: int('升级规则'),
    Frule2_VW: int('升级规则2'),
    Fimg_VW: text('首页会员卡片', 500),
    Fimg2_VW: text('精选权益', 500),
    Fdiscount_VW: double('商品打折'),
    Famount_VW: int('每月领取'),
    SYS_FOPERATOR_T4: text('SYS_FOPERATOR_T4'),
    SYS_FOPERATOR_1D: text('SYS_FOPERATOR_1D'),
    Fauthor_4U: text('Fauthor_4U'),
    SYS_FOPERATOR_XC: text('SYS_FOPERATOR_XC'),
    SYS_FOPERATOR_KP: text('SYS_FOPERATOR_KP'),
    FuserPhone_ZT: text('赠送人手机号'),
    FNUMBER_VR: text('FNUMBER_VR'),
    SYS_FOPERATOR_VR: text('制单人'),
    FGUID_WF: text('FGUID_WF'),
    FNUMBER_WF: text('FNUMBER_WF'),
    SYS_FWRITETIME_WF: datetime('制单时间'),
    SYS_FOPERATOR_WF: text('制单人'),
    SYS_FOPERATOR_39: text('SYS_FOPERATOR_39'),
  },
});

/** 人员信息修改: name, birthday, sex, email, what the member edits */
export const MemberProfile = entity('APP/GeRenZhongXin/GeRenZhongXin/WoDeXinXi', 'YQLFtOJG', 'Biz', {
  id: 'YQLFtOJG021b0db',
  primary: ['fuserid'],
  fields: {
    ...person,
    fusername: text('用户姓名', 30, { required: true }),
    fmbphone: text('手机号码', 15, { required: true }),
  },
});
