import { entity, fullAudit, text } from '#/framework/data/entity';

/** 意见反馈: what members tell the mall */
export const Feedback = entity('APP/GeRenZhongXin/GeRenZhongXin/YiJianFanKui', 'v1e0tPIH', 'Biz', {
  primary: [],
  fields: {
    FGUID: text('序号', { required: true, default: 'guid' }),
    Ftitle: text('标题', 100), // at most 50 Chinese characters
    Fcontent: text('内容', 256), // at most 128 Chinese characters
    Fimg: text('图片', 1000), // up to three pictures, each "name;size;path;;extension", joined by "|"
    Fattachments: text('附件', 1000), // attachment reference
    ...fullAudit,
  },
});
