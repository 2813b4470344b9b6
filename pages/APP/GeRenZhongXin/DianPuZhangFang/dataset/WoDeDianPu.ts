import { audit, bool, datetime, entity, text } from '#/framework/data/entity';

/** 我的店铺: the member's shops that have passed the review, for their accounts */
export const OpenedShops = entity('APP/GeRenZhongXin/DianPuZhangFang/WoDeDianPu', 'jHyrRqLL', 'Sql', {
  id: 'jHyrRqLLc9dedbb',
  primary: ['Fid'],
  fields: {
    Fid: text('店铺id'),
    Fname: text('店铺名称'),
    Flogo: text('店铺图标', 5000),
    Ftype: text('店铺类型'),
    Fstate: text('审核状态'),
    FreviewNote: text('审核意见'),
    FDELETED: bool('删除标识'),
    SYS_FWRITETIME: datetime('制单时间', 19, { default: 'now' }),
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FAGENT'),
  },
});
