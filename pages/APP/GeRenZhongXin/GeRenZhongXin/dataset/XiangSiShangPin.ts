import { double, entity, int, text } from '#/framework/data/entity';
import { ClubGoods as goods } from './HuiYuanZhongXin';

/** 相似商品: one of the goods in short, above what resembles it */
export const GoodsSummary = entity('APP/GeRenZhongXin/GeRenZhongXin/XiangSiShangPin', 'Jlsp2BRA', 'Biz', {
  id: 'Jlsp2BRA5e33c65',
  primary: ['Fid'],
  fields: {
    ...goods.fields,
    FshopId: text('店铺ID', { required: true }),
    FGUID_X4: text('序号'),
    FgoodsId_X4: text('商品ID'),
    Famount_X4: int('购物车数量'),
    Fmoney_X4: double('金额'),
    Fmoney1_X4: double('原价'),
    SYS_FOPERATOR_X4: text('制单人'),
    SYS_FOPERATORBZ_X4: text('制单岗位号'),
    SYS_FOPERATORNAME_X4: text('制单人姓名', 100),
  },
});
