import { audit, datetime, entity, text } from '#/framework/data/entity';

/** QiYeJiaMengShuJu */
export const ToZ3tqM9 = entity('APP/GeRenZhongXin/WoYaoJiaMeng/QiYeJiaMengShuJu', 'ToZ3tqM9', 'Biz', {
  id: 'ToZ3tqM99d8dc7c',
  primary: ['FGUID', 'FNUMBER', 'SYS_FOPERATOR'],
  sortFields: ['FGUID', 'Fstate'],
  fields: {
    FGUID: text('序号', { required: true, default: 'guid' }),
    FNUMBER: text('企业编号', { required: true }),
    Fstate: text('状态', { default: { value: '审核中' } }),
    Freviewer: text('审核人'),
    FreviewTime: datetime('审核时间'),
    FreviewNote: text('审核意见'),
    FNUMBER_PQ: text('企业编号'),
    Fname_PQ: text('企业名称', 500),
    Fid_U5: text('店铺id'),
    Fname_U5: text('店铺名称'),
    FstoreType_U5: text('店铺规格'),
    F3DModelID_U5: text('3d模型', 100),
    SYS_FCOMPANY_U5: text('SYS_FCOMPANY', 100),
    ...audit(
      'SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FAGENTNAME', 'SYS_FORGID', 'SYS_FORGNAME',
      'SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FWRITETIME',
    ),
  },
});
