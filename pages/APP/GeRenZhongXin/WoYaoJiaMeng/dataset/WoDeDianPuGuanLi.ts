import { audit, entity, text } from '#/framework/data/entity';

/** 我的店铺: the member's shops, also under review */
export const MyShops = entity('APP/GeRenZhongXin/WoYaoJiaMeng/WoDeDianPuGuanLi', 'yLoEJZKA', 'Biz', {
  id: 'yLoEJZKA28d1735',
  primary: [],
  returnTotal: true,
  fields: {
    Fstate: text('状态'),
    Flogo: text('店铺logo', 5000), // attachment reference
    Fid: text('店铺ID', { required: true }),
    Fname: text('店铺名称'),
    Ftype: text('店铺类型'),
    FGUID: text('序号'),
    ...audit('SYS_FCOMPANY', 'SYS_FCOMPANYNAME', 'SYS_FOPERATOR', 'SYS_FWRITETIME'),
  },
});
