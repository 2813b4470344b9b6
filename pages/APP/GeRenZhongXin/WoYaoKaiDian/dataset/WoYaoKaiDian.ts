import { audit, datetime, double, entity, fullAudit, text } from '#/framework/data/entity';

/** 我的店铺审核: how far the review of a shop is; it can be withdrawn */
export const ShopApplications = entity('APP/GeRenZhongXin/WoYaoKaiDian/WoYaoKaiDian', 'HbV6QuJ6', 'Biz', {
  id: 'HbV6QuJ6a322434',
  primary: ['Fid'],
  fields: {
    FGUID: text('序号'),
    Fid: text('店铺ID', { required: true }),
    Fname: text('店铺名称'),
    Fstate: text('状态'), // "审核中", "已通过" or "不通过"
    FreviewNote: text('审核意见'),
    Ftype: text('店铺类型'),
    FGUID_HC: text('序号'),
    FNUMBER_HC: text('企业编号', { required: true }),
    Fname_HC: text('企业名称', 500),
    ...audit('SYS_FCOMPANY', 'SYS_FCOMPANYNAME'),
  },
});

/** 企业信息: enterprises of members who open shops, and their papers */
export const OwnEnterprises = entity('APP/GeRenZhongXin/WoYaoKaiDian/WoYaoKaiDian', 'VhiK3vBY', 'Biz', {
  id: 'VhiK3vBYc584958',
  primary: [],
  sortFields: ['FGUID', 'FNUMBER', 'SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME'],
  fields: {
    FGUID: text('序号', { default: 'guid' }),
    FNUMBER: text('企业编号', { required: true, default: 'createNumber' }), // the server gives the real number on insert; the shop's SYS_FCOMPANY points here
    Fname: text('企业名称', 500, { required: true }),
    FcreditCode: text('统一社会信用代码', { required: true }),
    FbusinessLicense: text('营业执照', 1000, { required: true }), // business-licence pictures: attachment reference "name;size;path;;ext", joined by "|"
    FlegalPerson: text('法人', { required: true }),
    FattachmentType: text('证件照类型', { required: true }),
    Fattachment1: text('证件正面照', 200, { required: true }), // attachment reference "name;size;path;;ext" of the front
    Fattachment2: text('证件反面照', 200, { required: true }), // attachment reference "name;size;path;;ext" of the back
    ...fullAudit,
  },
});

/** A shop as its keeper describes it, and what the review says. */
export const shop = {
  Fname: text('店铺名称', { required: true }),
  FstoreType: text('店铺规格', { required: true }), // name of the chosen store type
  Flogo: text('店铺logo', 5000, { required: true }), // attachment reference "name;size;path;;ext"
  Ftel: text('联系电话', { required: true }),
  Fstate: text('状态', { default: { value: '审核中' } }), // "审核中", then "待审核", "不通过", "启用", "通过", "开启" or "关闭"
  FbusinessHoursStart: datetime('营业时间开始', { required: true }),
  FbusinessHoursEnd: datetime('营业时间结束', { required: true }),
  Fprovince: text('省份', 500),
  Fcity: text('市区', 500),
  FCounty: text('县区', 500),
  Faddress: text('详细地址'),
  Fcontent: text('店铺简介', 500),
  sql_address: text('店铺所在地区', { fileType: 'sql' }), // region path "province/city/county"
  F3DModelID: text('3D模型ID', 100), // 3D model id of the chosen store type
  Flng: double('经度'),
  Flat: double('纬度'),
  Freviewer: text('审核人'), // written by the review
  FreviewTime: datetime('审核时间'), // written by the review
  FreviewNote: text('审核意见'), // written by the review
  ...fullAudit,
  SYS_FCOMPANY: text('公司ID', 100), // FNUMBER of the shop's enterprise record
  SYS_FCOMPANYNAME: text('公司名称', 100), // Fname of the shop's enterprise record
};

/** 我的店铺: shops under the member's own enterprise, as he describes them */
export const OwnShops = entity('APP/GeRenZhongXin/WoYaoKaiDian/WoYaoKaiDian', 'l58GkTAF', 'Biz', {
  id: 'l58GkTAF70d5b58',
  primary: ['Fid'],
  sortFields: ['FGUID', 'Fid', 'SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME', 'Fstate', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'Ftype'],
  fields: {
    FGUID: text('序号', { default: 'guid' }),
    Fid: text('店铺ID', { required: true, default: 'createNumber' }), // numbered by the server on insert
    ...shop,
    Ftype: text('店铺类型', { default: { value: '自营' } }),
  },
});
