import { entity, text } from '#/framework/data/entity';

/** 订单取消_取消原因: texts to choose from when an order is cancelled */
export const CancelReasons = entity('APP/DingDanGuanLi/WoDeDingDan/DingDanQuXiao_QuXiaoYuanYin', 'LfsT4WOO', 'Sql', {
  id: 'LfsT4WOO8ce0dbf',
  primary: [],
  fields: {
    FC1: text('FC1', 9), // text of one reason
  },
});
