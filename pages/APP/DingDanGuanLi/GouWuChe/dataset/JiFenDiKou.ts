import { double, entity } from '#/framework/data/entity';

/** 我的钱包, one row: how many points the member has */
export const PointsBalance = entity('APP/DingDanGuanLi/GouWuChe/JiFenDiKou', 'e9QDyS3H', 'Biz', {
  id: 'e9QDyS3H1651764',
  primary: [],
  fields: {
    Fpoints: double('累计积分'),
  },
});
