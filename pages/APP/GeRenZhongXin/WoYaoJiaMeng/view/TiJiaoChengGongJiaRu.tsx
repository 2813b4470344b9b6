/*
 * Shows how an application to join an enterprise stands, and lets the user withdraw it or apply
 * again. The FGUID from the opening page selects the application, and the shared review view draws
 * it. Applying again sets the same record back to '审核中' instead of creating another.
 */
import { MbNavigationBar } from '#/framework/components';
import { page, type PageWith } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { Review } from '#/pages/shared/shops/Review';
import { FranchiseApplications } from '../dataset/WoYaoJiaMeng';
import { applyAgain, type Told } from '../func/TiJiaoChengGongJiaRu';

/** 加盟审核: how an application to join an enterprise stands. */
export default page<PageWith<{ told: Told }>>({
  saves: true,
  datasets: { MbDataSet_u1PxHUn3: { model: FranchiseApplications, given: 'FGUID', follows: 'member' } },
  pushes: { MbPushData_xTa1jMig: open('ShouYe', { unit: 'MmPs9nJG' }) },

  render() {
    // The row is absent until the dataset has loaded. The empty object then leaves the name
    // undefined, and the subject reads just '加盟'.
    const { Fname_CO } = this.MbDataSet_u1PxHUn3.data[0] ?? {};
    return (
      <>
        <MbNavigationBar title="加盟审核" showBack={false} />
        <Review
          dataset="MbDataSet_u1PxHUn3"
          subject={`加盟${Fname_CO ?? ''}`}
          home="MbPushData_xTa1jMig"
          withdrawal={{ title: '放弃加盟', question: '是否放弃加盟？', done: '放弃加盟成功' }}
          applyAgain={() => applyAgain(this)}
        />
      </>
    );
  },
});
