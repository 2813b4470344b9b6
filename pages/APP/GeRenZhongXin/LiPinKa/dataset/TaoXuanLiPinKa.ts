import { audit, double, entity, text } from '#/framework/data/entity';
import { design } from './LiPinKa';

/** 礼品卡管理: all card designs, with the member's balance */
export const CardDesigns = entity('APP/GeRenZhongXin/LiPinKa/TaoXuanLiPinKa', 'FZsFkBCS', 'Biz', {
  id: 'FZsFkBCSd7deed8',
  primary: ['FNUMBER'],
  returnTotal: true,
  fields: {
    ...design,
    SQ_FSELECTED: text('选中标记', { fileType: 'sql' }),
    sql_userid: text('当前用户ID', { fileType: 'sql' }),
    Fmoney1_LC: double('钱包余额'), // the signed-in member's
    FtradePwd_LC: text('交易密码', 100), // a marker: not empty exactly when the member has a payment password; never the password or its digest
    SYS_FOPERATOR_LC: text('制单人'),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});

/** 人员信息姓名, one row with the giver's name */
export const MemberName = entity('APP/GeRenZhongXin/LiPinKa/TaoXuanLiPinKa', 'WiNgna95', 'Biz', {
  id: 'WiNgna95ec69dec',
  primary: [],
  fields: {
    fuserid: text('用户Id,系统自动分配，主键', 30, { required: true }),
    fusername: text('用户姓名', 30), // the giver's name
  },
});
