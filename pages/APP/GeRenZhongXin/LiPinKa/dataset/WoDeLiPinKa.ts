import { audit, datetime, double, entity, text } from '#/framework/data/entity';

/** 礼品卡购买记录: cards that the member has paid, with who got them */
export const SentGiftCards = entity('APP/GeRenZhongXin/LiPinKa/WoDeLiPinKa', 'ISUP80X3', 'Biz', {
  id: 'ISUP80X31439465',
  primary: ['FNUMBER', 'FuserPhone', 'SYS_FOPERATOR'],
  returnTotal: true,
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('单号', { required: true }),
    Fid: text('兑换编号'),
    Fname: text('名称', 100),
    Ftype: text('分类'),
    Fmoney: double('金额'),
    Fimg: text('图片', 500),
    FuserPhone: text('赠送人手机号', { required: true }),
    Fnote: text('备注', 500),
    Fwords: text('祝福语', 1000),
    Fattachment: text('语音附件', 2000),
    Fstate: text('状态'),
    FuserId: text('赠送人ID', { required: true }),
    sql_tiem: datetime('时间', 50, { fileType: 'sql' }),
    fuserid_6Z: text('用户Id,系统自动分配，主键', 30, { required: true }),
    fusername_6Z: text('用户姓名', 30), // the giver
    fmbphone_6Z: text('手机号码', 15),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});

/** 礼品卡总额, one row with what the cards were worth that the member has received */
export const ReceivedGiftTotal = entity('APP/GeRenZhongXin/LiPinKa/WoDeLiPinKa', 'oFeuoxZN', 'Sql', {
  id: 'oFeuoxZN55ee725',
  primary: ['FuserId'],
  fields: {
    sum: double('总金额', 23), // total of the user's gift cards
    FuserId: text('当前用户id'),
    Fstate: text('领取状态'),
  },
});

/** 我的礼品卡: cards that the member has been given */
export const ReceivedGiftCards = entity('APP/GeRenZhongXin/LiPinKa/WoDeLiPinKa', 'ucqxUWDH', 'Sql', {
  id: 'ucqxUWDHfa73805',
  primary: ['FNUMBER'],
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('单号'),
    Fid: text('兑换编号'),
    Fname: text('名称', 100),
    Ftype: text('分类'),
    Fmoney: double('金额', 22),
    Fimg: text('图片', 500),
    FuserPhone: text('赠送人手机号'),
    Fnote: text('备注', 500),
    Fwords: text('祝福语', 1000),
    Fstate: text('状态'), // "1" new, "2" waiting for the recipient, "3" received
    fusername: text('赠送人姓名', 30),
    fftime: datetime('制单时间', 24),
    ...audit('SYS_FOPERATORNAME', 'SYS_FOPERATOR'),
  },
});
