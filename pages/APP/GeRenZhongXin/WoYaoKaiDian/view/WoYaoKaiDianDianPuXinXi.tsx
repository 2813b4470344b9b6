/*
 * Takes the description of a shop and submits it with the enterprise from the page before. Only
 * the shop has fields here: submit fills an empty enterprise dataset from the pushed papers and
 * saves it first, because the shop row needs its FNUMBER.
 */
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { ShopForm } from '#/pages/shared/shops/ShopForm';
import { shopFields } from '../dataset/shopFields';
import { OwnEnterprises, OwnShops } from '../dataset/WoYaoKaiDian';
import handlers, { isRevised, submit, type ShopPage } from '../func/WoYaoKaiDianDianPuXinXi';

/**
 * The handlers and submit spell this name out themselves, so it can't be changed here alone.
 */
const dataset = 'MbDataSet_pNEnwnE1';

/** 我要开店: the shop itself, after its enterprise. */
export default page<ShopPage>({
  handlers,
  saves: true,
  datasets: {
    MbDataSet_Ec7bBQhC: { model: OwnEnterprises },
    [dataset]: { model: OwnShops, given: 'Fid', fields: shopFields },
  },
  pushes: { MbPushData_Wcqep7Qq: { page: 'TiJiaoChengGongDaiShenHe', navigationType: 'conclude' } },

  // A new application gets its row from the draft at mount, a revised one from the server by Fid.
  render() {
    return (
      <>
        <MbNavigationBar title="我要开店" />
        <OwnRecord dataset={dataset} isNew={!isRevised(this)} missing="店铺不存在或已删除">
          {() => (
            <>
              <MbScrollView>
                <ShopForm dataset={dataset} />
              </MbScrollView>
              <Foot>
                <MainButton title="提交" onPress={() => submit(this)} />
              </Foot>
            </>
          )}
        </OwnRecord>
      </>
    );
  },
});
