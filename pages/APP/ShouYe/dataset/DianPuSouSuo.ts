import { audit, entity, text } from '#/framework/data/entity';

/** 搜索_店铺搜索: shops that a search finds */
export const FoundShops = entity('APP/ShouYe/DianPuSouSuo', 'qIjruITB', 'Biz', {
  id: 'qIjruITBfd08966',
  primary: ['Fid'],
  fields: {
    Fid: text('店铺ID', { required: true }),
    Flogo: text('店铺logo', 5000),
    Fname: text('店铺名称'),
    Fstate: text('状态'),
    SQ_FimgUrl: text('SQ_图片地址', { fileType: 'sql' }), // path of the picture
    FNUMBER_HK: text('企业编号', { required: true }),
    Fname_HK: text('企业名称', 500), // the enterprise that the shop belongs to
    ...audit('SYS_FCOMPANY'),
  },
});
