import { entity, text, type Entity } from '#/framework/data/entity';
import { ctlfbsFI } from '#/pages/APP/DingDanGuanLi/DingDanShouHou/dataset/DingDanShouHou_TuiHuoYuanYin';
import { LfsT4WOO } from '#/pages/APP/DingDanGuanLi/WoDeDingDan/dataset/DingDanQuXiao_QuXiaoYuanYin';
import { ARVwSgX8 } from '#/pages/APP/GeRenZhongXin/LiaoTianTouSu/dataset/LiaoTianTouSu';
import { rfVZK0SC } from '#/pages/APP/JianKangShengHuo/JianKangShengHuo/dataset/JianKangShengHuo_LieBiao';
import { xdF9C976 } from '#/pages/APP/ShouYe/dataset/ZiXunFenLei';
import { fdywhmWF } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/DianPuGuiGe';
import { xmyMn0HF } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/ShangPinPingJia';
import { QKF8UNYT } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/ShengShiXianShuXing';
import { qmLGetXZ } from '#/pages/HouTaiGongNen/JiChuShuJu/JiChuShuJuMoXing/dataset/WenZhangFenLei';
import { view } from '#/server/core/view';

/** One list of choices. */
const choices = (entity: Entity, list: string) =>
  view(entity, { all: 'choice' }, { where: `it.list = '${list}'`, order: 'it.sort' });

/** Asked for at start. No newer version of the app waits here. */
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

export const views = [
  view(QKF8UNYT, { all: 'region' }, { order: 'it.number', columns: { Fpid: "coalesce({Fpid}, '-1')" } }),
  choices(qmLGetXZ, '资讯分类'),
  choices(xdF9C976, '资讯分类'),
  choices(rfVZK0SC, '健康分类'),
  choices(fdywhmWF, '店铺规格'),
  choices(LfsT4WOO, '取消原因'),
  choices(ctlfbsFI, '退款原因'),
  choices(ARVwSgX8, '举报原因'),
  view(xmyMn0HF, { all: 'choice' }, { order: 'it.list, it.sort', columns: { fenumsguid: 'it.guid' } }),
  view(appVersion, { all: 'choice' }, { where: '0' }),
];

export const lookups = {
  Ftype: qmLGetXZ,
  FattachmentType: xmyMn0HF,
  FstoreType: fdywhmWF,
  Fcounty: QKF8UNYT, FCounty: QKF8UNYT, Sql_area: QKF8UNYT, sqlCity: QKF8UNYT, sql_address: QKF8UNYT,
};
