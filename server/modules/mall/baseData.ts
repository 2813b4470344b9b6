/*
 * Serves the lists that forms choose from: regions, categories, store types and reasons. Most of
 * them are parts of the one table `choice`, told apart by the name of their list and ordered by
 * `sort`. `views` answers queries for these entities, while `lookups` connects names of fields
 * with the entity that holds their choices.
 */
import { entity, text, type Entity } from '#/framework/data/entity';
import { RefundReasons } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/DingDanShouHou_TuiHuoYuanYin';
import { CancelReasons } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/DingDanQuXiao_QuXiaoYuanYin';
import { ComplaintReasons } from '#/pages/APP/GeRenZhongXin/LiaoTianTouSu/dataset/LiaoTianTouSu';
import { PostCategories } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_LieBiao';
import { ArticleCategories } from '#/pages/APP/ShouYe/dataset/ZiXunFenLei';
import { StoreTypes } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/DianPuGuiGe';
import { ChoiceOptions } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/ShangPinPingJia';
import { Regions } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/ShengShiXianShuXing';
import { ArticleTypes } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/WenZhangFenLei';
import { view } from '#/server/core/view';

/** One list of choices. */
const choices = (entity: Entity, list: string) =>
  view(entity, { all: 'choice' }, { where: `it.list = '${list}'`, order: 'it.sort' });

/** The newest version of the app, for which it asks when it starts. This server has none. */
const appVersion: Entity = {
  ...entity('platf/appversion/entity', 'SysAppversionLast', 'Biz', {
    primary: [],
    fields: {
      FTYPE: text('平台'),
      FC1: text('应用'),
      FVERSION: text('版本'),
      FNOTE: text('说明'),
      FUPFORCE: text('强制更新'),
      FDOWNLOADURL: text('安装包'),
    },
  }),
  modelFile: '/platf/appversion/entity/SysAppversionLastBizEntity.xml',
};

/**
 * A region without a parent reports '-1' instead of null. Two entities read the same list 资讯分类, so
 * a change to it shows in both. The app version has the condition '0', which no row meets:
 * `choice` is only there because a view needs a table, and the answer is empty.
 */
export const views = [
  view(Regions, { all: 'region' }, { order: 'it.number', columns: { Fpid: "coalesce({Fpid}, '-1')" } }),
  choices(ArticleTypes, '资讯分类'),
  choices(ArticleCategories, '资讯分类'),
  choices(PostCategories, '健康分类'),
  choices(StoreTypes, '店铺规格'),
  choices(CancelReasons, '取消原因'),
  choices(RefundReasons, '退款原因'),
  choices(ComplaintReasons, '举报原因'),
  view(ChoiceOptions, { all: 'choice' }, { order: 'it.list, it.sort', columns: { fenumsguid: 'it.guid' } }),
  view(appVersion, { all: 'choice' }, { where: '0' }),
];

/**
 * The keys are names of fields exactly as they are spelt, which is why Fcounty and FCounty both
 * appear. Several of them share the regions.
 */
export const lookups = {
  Ftype: ArticleTypes,
  FattachmentType: ChoiceOptions,
  FstoreType: StoreTypes,
  Fcounty: Regions, FCounty: Regions, Sql_area: Regions, sqlCity: Regions, sql_address: Regions,
};
