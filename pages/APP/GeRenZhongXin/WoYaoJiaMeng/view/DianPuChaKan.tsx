/*
 * Shows one shop without letting it be edited. The shop's id comes from the opening page and
 * selects the record, which OwnRecord wraps with a message for a missing shop. The dataset follows
 * 'shops', the topic that the franchise form announces after a save.
 */
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { shopFields } from '#/pages/APP/GeRenZhongXin/WoYaoKaiDian/dataset/shopFields';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { EnterpriseSection } from '#/pages/shared/shops/EnterpriseSection';
import { ShopForm } from '#/pages/shared/shops/ShopForm';
import { FranchiseShops } from '../dataset/WoYaoJiaMeng';

/**
 * FshopId holds the shop's Fid: the dataset maps one name to the other in its given option.
 */
export type Told = { FshopId: string };

/** 店铺查看: all that its keeper has said of a shop. */
export default page<PageWith<{ told: Told }>>({
  datasets: {
    MbDataSet_HAElVQJb: { model: FranchiseShops, given: { Fid: 'FshopId' }, follows: 'shops', readonly: true, fields: shopFields },
  },

  render: () => (
    <>
      <MbNavigationBar title="店铺查看" />
      <OwnRecord dataset="MbDataSet_HAElVQJb" missing="店铺不存在或已删除">
        {() => (
          <MbScrollView>
            <EnterpriseSection title="企业信息" dataset="MbDataSet_HAElVQJb" />
            <ShopForm dataset="MbDataSet_HAElVQJb" />
          </MbScrollView>
        )}
      </OwnRecord>
    </>
  ),
});
