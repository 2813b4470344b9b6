import { audit, entity, longText, text } from '#/framework/data/entity';

/** 商品收藏. One row for each favourite, joined with its post. */
export const KrvvbVT7 = entity('APP/JianKangShengHuo/JianKangShengHuo/JianKangShengHuo_ShouCang', 'KrvvbVT7', 'Biz', {
  id: 'KrvvbVT76e777b3',
  primary: ['Fid', 'Ftype'],
  fields: {
    Fid: text('收藏ID', { required: true }), // The post number
    Ftype: text('类型', { required: true }),
    FGUID_VX: text('序号'),
    Fimg_VX: text('图片', 2000),
    Ftitle_VX: text('标题', 100, { required: true }),
    FgoodsId_VX: text('商品ID'),
    Ftype_VX: text('分类'),
    SQ_FWRITETIME: text('SQ_发布时间', { fileType: 'sql' }), // Publishing time as shown
    FcontentHtml_VX: longText('内容'),
    FNUMBER_VX: text('编号', { required: true }),
    Fimg1_VX: text('缩略图片', 500),
    SQ_img: text('SQ_封面', { fileType: 'sql' }), // Cover picture
    ...audit('SYS_FWRITETIME'),
  },
});
