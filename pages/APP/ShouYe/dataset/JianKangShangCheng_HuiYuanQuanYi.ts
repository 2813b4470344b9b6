import { entity, int, text } from '#/framework/data/entity';

/** 会员规则配置: picture of a level's benefits; no page uses it */
export const LevelBenefits = entity('APP/ShouYe/JianKangShangCheng_HuiYuanQuanYi', 'GrA326WY', 'Biz', {
  id: 'GrA326WYcee8a30',
  primary: [],
  fields: {
    Fgrade: int('等级'),
    Fimg2: text('精选权益', 500),
  },
});
