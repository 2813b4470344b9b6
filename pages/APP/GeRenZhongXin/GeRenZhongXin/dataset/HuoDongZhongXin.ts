import { audit, datetime, double, entity, longText, text } from '#/framework/data/entity';
import { CurrentActivity as activity } from '#/pages/APP/ShouYe/dataset/JianKangShangCheng_HuoDongGuanLi';

/** 活动报名新增. One sign-up for each activity, member and type: the store refuses a second one. */
export const ActivitySignups = entity('APP/GeRenZhongXin/GeRenZhongXin/HuoDongZhongXin', 'M0y0jnPU', 'Biz', {
  id: 'M0y0jnPUc3d41a4',
  primary: ['FNUMBER', 'FuserId', 'Ftype'],
  fields: {
    FGUID: text('序号', { readonly: true }),
    FNUMBER: text('活动编号', { readonly: true }), // Number of the activity
    FuserId: text('报名人员', { readonly: true }), // The signed-in member
    Ftype: text('类型', { readonly: true }), // "线下活动"
    SYS_FWRITETIME: datetime('报名时间', { readonly: true, default: 'now' }), // Sign-up time
  },
});

/** SQ_活动管理: online activities in their list */
export const Activities = entity('APP/GeRenZhongXin/GeRenZhongXin/HuoDongZhongXin', 'Mr0EpESY', 'Sql', {
  id: 'Mr0EpESYa60708b',
  primary: ['FGUID'],
  returnTotal: true,
  fields: {
    ...activity.fields,
    Fcontent: text('活动介绍', 1000),
  },
});

/** 线下活动管理. Each row carries the signed-in member's own sign-up record (ActivitySignups), empty when there is none. */
export const OfflineActivities = entity('APP/GeRenZhongXin/GeRenZhongXin/HuoDongZhongXin', 'VA1IWUWL', 'Biz', {
  id: 'VA1IWUWL79acb35',
  primary: ['FNUMBER'],
  returnTotal: true,
  sortFields: ['FGUID', 'FNUMBER'],
  fields: {
    FGUID: text('序号', { default: 'guid' }),
    FNUMBER: text('活动编号', { default: 'createNumber' }),
    Fname: text('活动名称', 200),
    Forganizer: text('活动主办方', 200),
    FmembersLevel: text('活动对象', 100),
    Fcity: text('举办城市', 100),
    Faddress: text('详细地点', 500),
    FstartTime: datetime('活动开始时间'),
    FendTime: datetime('活动结束时间'),
    FstartTime1: datetime('报名开始时间'),
    FendTime1: datetime('报名结束时间'),
    Frule: text('活动规则', 2000),
    Fmoney: double('报名费用'),
    Fcontent: longText('活动内容'), // Rich text
    Fimg1: text('宣传海报', 500), // Poster
    Fattachments: text('相关附件', 2000), // Attachment reference
    Fprovince: text('举办省'),
    Fcounty: text('举办县区'),
    sqlCity: text('活动举办地点', { fileType: 'sql' }),
    sql_stime1: datetime('活动开始时间', 50, { fileType: 'sql' }),
    sql_etime1: datetime('活动结束时间', 50, { fileType: 'sql' }),
    sql_strime2: datetime('报名开始时间', 50, { fileType: 'sql' }),
    sql_etime2: datetime('报名结束时间', 50, { fileType: 'sql' }),
    sql_over: text('报名是否结束', { fileType: 'sql' }), // "0" while the sign-up is open
    FGUID_YM: text('序号'),
    FNUMBER_YM: text('活动编号'), // Present (an empty text included): the signed-in member has signed up
    FuserId_YM: text('报名人员'),
    Ftype_YM: text('类型'),
    SYS_FWRITETIME_YM: datetime('报名时间'),
    Fid_QL: text('店铺ID', { required: true }),
    Fname_QL: text('店铺名称'),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'),
  },
});
