import { audit, bool, entity, text } from '#/framework/data/entity';

/** A kind of gift card. */
export const design = {
  FGUID: text('序号'),
  FNUMBER: text('编号', { required: true }), // the design number
  Fname: text('名称', 100),
  Ftype: text('分类'), // theme: "孝敬长辈", "生日祝福", "深厚友谊" or "感谢TA"
  FmoneyRange: text('金额范围', 200), // face values joined by "|"; the piece "自定义" is the custom amount
  Fimg: text('图片', 500), // full address, attachment reference or stored path
  Fstate: text('状态'),
  Frecommend: bool('是否推荐'),
  Fnote: text('备注', 500),
};

/** 推荐礼品卡: card designs on the first page */
export const RecommendedDesigns = entity('APP/GeRenZhongXin/LiPinKa/LiPinKa', 'UDaDR1GQ', 'Biz', {
  id: 'UDaDR1GQ1ffbbb3',
  primary: ['FNUMBER'],
  returnTotal: true,
  fields: {
    ...design,
    ...audit('SYS_FOPERATOR', 'SYS_FOPERATORNAME', 'SYS_FAGENT', 'SYS_FWRITETIME'),
  },
});
