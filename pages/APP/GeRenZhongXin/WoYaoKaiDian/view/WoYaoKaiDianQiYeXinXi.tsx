/*
 * Collects the papers of the enterprise and hands them to the shop page without saving anything.
 * The fields write into one dataset; goOn then keeps the pictures, stops at the first needed field
 * that is empty, validates, and pushes the values. The draft object that it pushes stays on this
 * page, so the shop page can leave its description there for the next visit.
 */
import { MainButton } from '#/app/MainButton';
import { MbNavigationBar, MbScrollView } from '#/framework/components';
import { MbFormField } from '#/framework/form';
import { MbFormLookup, MbFormPictures } from '#/framework/form/more';
import { page } from '#/framework/runtime/page/MbComponent';
import { Foot } from '#/pages/shared/layout/Foot';
import { OwnRecord } from '#/pages/shared/layout/OwnRecord';
import { IdentityCard } from '#/pages/shared/member/IdentityCard';
import { FormSection } from '#/pages/shared/shops/FormSection';
import { enterpriseFields } from '../dataset/enterpriseFields';
import { OwnEnterprises } from '../dataset/WoYaoKaiDian';
import { goOn, type PapersPage } from '../func/WoYaoKaiDianQiYeXinXi';
import { CardSideField } from './papers/CardSideField';

/**
 * goOn reads the dataset under this same literal name, so both have to change together.
 */
const dataset = 'MbDataSet_TRxnQ598';

/** 我要开店: the enterprise and its papers. The shop follows on the next page, which saves both. */
export default page<PapersPage>({
  datasets: { [dataset]: { model: OwnEnterprises, given: 'FNUMBER', fields: enterpriseFields } },
  pushes: { MbPushData_lJwibIw9: { page: 'WoYaoKaiDianDianPuXinXi' } },

  // Pushed data means that a refused shop is being revised: its FNUMBER selects the stored
  // enterprise, and a missing row is reported. Without pushed data the application is new, and
  // goOn adds an empty row if the fields have not made one.
  render() {
    return (
      <>
        <MbNavigationBar title="我要开店" />
        <OwnRecord dataset={dataset} isNew={!this.getPushCustomData()} missing="申请不存在或已撤销">
          {() => (
            <>
              <MbScrollView>
                <FormSection title="企业信息" dataset={dataset}>
                  <MbFormField field="Fname" placeholder="请输入" />
                  <MbFormField field="FcreditCode" placeholder="请输入" />
                  <MbFormPictures field="FbusinessLicense" title="上传营业执照" fileNum={5} prompt="拍摄/上传图片" unit="图片" />
                </FormSection>
                <FormSection title="法人信息" dataset={dataset}>
                  <MbFormField field="FlegalPerson" placeholder="请输入" />
                  <MbFormLookup field="FattachmentType" placeholder="请选择" />
                </FormSection>
                <IdentityCard listed>
                  <CardSideField dataset={dataset} field="Fattachment1" side="上传人像面" taken="已上传正面证件照" hiddenTitle />
                  <CardSideField dataset={dataset} field="Fattachment2" side="上传国徽面" taken="已上传反面证件照" hiddenTitle />
                </IdentityCard>
              </MbScrollView>
              <Foot>
                <MainButton title="下一步" onPress={() => goOn(this)} />
              </Foot>
            </>
          )}
        </OwnRecord>
      </>
    );
  },
});
