import { audit, datetime, entity, text } from '#/framework/data/entity';
import { shop } from '#/pages/APP/GeRenZhongXin/WoYaoKaiDian/dataset/WoYaoKaiDian';

/** 企业加盟商: the member's applications to join one */
export const FranchiseApplications = entity('APP/GeRenZhongXin/WoYaoJiaMeng/WoYaoJiaMeng', 'bEMCUCCK', 'Biz', {
  id: 'bEMCUCCKf64367c',
  primary: ['FGUID', 'SYS_FOPERATOR', 'FNUMBER'],
  fields: {
    FGUID: text('序号', { required: true, default: 'guid' }),
    FNUMBER: text('企业编号', { required: true }),
    Fstate: text('状态', { default: { value: '审核中' } }), // "审核中", "已通过" or "已拒绝"
    Freviewer: text('审核人'), // written by the enterprise's review
    FreviewTime: datetime('审核时间'), // written by the enterprise's review
    FreviewNote: text('审核意见'), // written by the enterprise's review
    FNUMBER_CO: text('企业编号'), // filled by the server in query replies
    Fname_CO: text('企业名称', 500), // filled by the server in query replies
    ...audit(
      'SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FAGENTNAME', 'SYS_FORGID', 'SYS_FORGNAME',
      'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FWRITETIME',
    ),
  },
});

/** 加盟主店铺, one row with the enterprise's first shop, which new ones take after */
export const MainShop = entity('APP/GeRenZhongXin/WoYaoJiaMeng/WoYaoJiaMeng', 'mjJ8jkXG', 'Biz', {
  id: 'mjJ8jkXGeda44b6',
  primary: [],
  fields: {
    FGUID: text('序号'),
    Fid: text('店铺ID', { required: true }),
    Fname: text('店铺名称'),
    FstoreType: text('店铺规格'),
    F3DModelID: text('3D模型ID', 100),
    ...audit('SYS_FCOMPANY', 'SYS_FCOMPANYNAME'),
  },
});

/** 加盟企业: enterprises that can be joined */
export const Enterprises = entity('APP/GeRenZhongXin/WoYaoJiaMeng/WoYaoJiaMeng', 's0WP2gWP', 'Biz', {
  id: 's0WP2gWPaf38af5',
  primary: ['FGUID', 'FNUMBER'],
  returnTotal: true,
  fields: {
    FGUID: text('序号'),
    FNUMBER: text('企业编号', { required: true }),
    Fname: text('企业名称', 500, { required: true }),
    FcreditCode: text('统一社会信用代码', { required: true }),
    FbusinessLicense: text('营业执照', 1000, { required: true }),
    FlegalPerson: text('法人', { required: true }),
    FattachmentType: text('证件照类型', { required: true }),
    Fattachment1: text('证件正面照', 200, { required: true }),
    Fattachment2: text('证件反面照', 200, { required: true }),
    userParamQuery: text('关键字', { fileType: 'userParam' }), // never stored; a "like" condition on it searches enterprise name, credit code and legal person
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORBZ', 'SYS_FOPERATORNAME', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FWRITETIME'),
  },
});

/** 我要加盟: shops under an enterprise that the member has joined, as he describes them */
export const FranchiseShops = entity('APP/GeRenZhongXin/WoYaoJiaMeng/WoYaoJiaMeng', 'xCsGV41T', 'Biz', {
  id: 'xCsGV41T2552c4b',
  primary: ['Fid'],
  sortFields: ['FGUID', 'Fid', 'SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FWRITETIME', 'Fstate', 'Ftype', 'SYS_FCOMPANY', 'SYS_FCOMPANYNAME'],
  fields: {
    FGUID: text('序号', { default: 'guid' }), // ties the shop to its review record
    Fid: text('店铺ID', { required: true, default: 'createNumber' }), // shop number; numbered by the server on insert
    FreferrerPhone: text('推荐人手机号', { required: true }),
    ...shop,
    Ftype: text('店铺类型', { default: { value: '加盟' } }), // "加盟" for franchise shops, "自营" for own shops
  },
});
