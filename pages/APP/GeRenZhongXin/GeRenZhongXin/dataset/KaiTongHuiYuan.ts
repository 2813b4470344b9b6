import { double, entity, int, text } from '#/framework/data/entity';

/** 会员规则配置: what a level costs and gives, for members who want to buy it */
export const LevelRules = entity('APP/GeRenZhongXin/GeRenZhongXin/KaiTongHuiYuan', 'jbMm6TWF', 'Biz', {
  id: 'jbMm6TWFa34dbb1',
  primary: [],
  fields: {
    FGUID: text('配置GUID'),
    FNUMBER: text('配置单号', { required: true }), // the configuration's number
    Fname: text('名称', 100),
    Fgrade: int('等级'), // level number: 1 "白银会员", 2 "黄金会员", 3 "白金会员"
    Frule1: int('升级规则'), // cumulative top-up in yuan from which the level applies
    Frule2: int('升级规则2'),
    Fdiscount: double('商品打折'), // price factor for goods: 0.9 is nine tenths of the price
    Famount: int('每月领取'), // gift boxes a month
    FhealthRights: text('会员健康权益', 500), // text of the level's health benefits
  },
});
