import { entity, text } from '#/framework/data/entity';

/** 退款原因_测试: texts to choose from */
export const RefundReasons = entity('APP/DingDanGuanLi/DingDanShouHou/DingDanShouHou_TuiHuoYuanYin', 'ctlfbsFI', 'Sql', {
  id: 'ctlfbsFI991495a',
  primary: [],
  fields: {
    FC1: text('FC1', 13), // text of one reason
  },
});
