/*
 * Draws the form for a franchise shop, new or revised, with its enterprise section, its fields and
 * the submit button. What happens on submitting lies in the handlers, which are bound through the
 * ids of the dataset and the button. The review page replaces this one, so going back from there
 * does not return to a form already sent.
 */
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { shopFields } from '#/pages/APP/GeRenZhongXin/WoYaoKaiDian/dataset/shopFields';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { open } from '#/pages/shared/server/open';
import { EnterpriseSection } from '#/pages/shared/shops/EnterpriseSection';
import { mobilePhone } from '#/pages/shared/shops/mobilePhone';
import { ShopForm } from '#/pages/shared/shops/ShopForm';
import { FranchiseShops } from '../dataset/WoYaoJiaMeng';
import handlers, { isRevised, type FranchiseForm } from '../func/JiaMengDianPuXinXi';

/**
 * The handlers use the same name in their destructuring, and its ending in beforeadd_bjDORCx4, so
 * it can only be changed in both files together.
 */
const dataset = 'MbDataSet_bjDORCx4';

/** 开设店铺: a shop under an enterprise, new or revised. */
export default page<FranchiseForm>({
  handlers,
  saves: true,
  datasets: { [dataset]: { model: FranchiseShops, given: 'Fid', fields: { ...shopFields, FreferrerPhone: mobilePhone } } },
  pushes: { MbPushData_o17oF8rb: open('DianPuShenHe', { navigationType: 'replace' }) },

  // Whether the record is new depends on the type1 value that was handed over, by the same test
  // that the submit handler uses.
  render() {
    return (
      <>
        <MbNavigationBar title="开设店铺" />
        <OwnRecord dataset={dataset} isNew={!isRevised(this)} missing="店铺不存在或已删除">
          {() => (
            <>
              <MbScrollView>
                <EnterpriseSection title="加盟信息" dataset={dataset} />
                <ShopForm dataset={dataset} hasSize />
              </MbScrollView>
              <Foot>
                <MainButton id="MbButton_OCZoS0WU" title="提交" />
              </Foot>
            </>
          )}
        </OwnRecord>
      </>
    );
  },
});
