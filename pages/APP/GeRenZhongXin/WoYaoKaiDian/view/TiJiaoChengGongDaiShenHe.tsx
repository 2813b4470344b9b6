/*
 * Shows how one application for a shop stands, with ways to withdraw it or apply again. The
 * FshopId that the page before pushes selects the row as Fid. The shared Review draws that row,
 * while this page supplies the subject, the push that leads home and a withdrawal question that
 * depends on isFranchise.
 */
import { MbNavigationBar } from '#/framework/components';
import { page } from '#/framework/runtime/page/MbComponent';
import { open } from '#/pages/shared/server/open';
import { Review } from '#/pages/shared/shops/Review';
import { ShopApplications } from '../dataset/WoYaoKaiDian';
import { applyAgain, isFranchise, type ShopReview } from '../func/TiJiaoChengGongDaiShenHe';

/** 店铺审核: how the application for a shop stands. */
export default page<ShopReview>({
  saves: true,
  datasets: { MbDataSet_mOCj8PaF: { model: ShopApplications, given: { Fid: 'FshopId' }, follows: 'shops' } },
  pushes: {
    MbPushData_hG0PnsgK: open('ShouYe', { unit: 'MmPs9nJG' }),
    MbPushData_IGh5b9jB: open('WoYaoKaiDianQiYeXinXi'),
    MbPushData_feFgrUvn: open('JiaMengDianPuXinXi'),
  },

  render() {
    const told = this.getPushCustomData();
    // Without pushed data, or with ftype1 set, the subject reads 开店 plus the name. Until a row is
    // there, it is 开店 alone.
    const purpose = !told || told.ftype1 ? '开店' : '';
    const { Fname_HC } = this.MbDataSet_mOCj8PaF.data[0] ?? {};
    return (
      <>
        <MbNavigationBar title="店铺审核" showBack={false} />
        <Review
          dataset="MbDataSet_mOCj8PaF"
          subject={purpose + (Fname_HC ?? '')}
          home="MbPushData_hG0PnsgK"
          withdrawal={{
            title: '撤销申请',
            question: isFranchise(this) ? '是否撤销加盟店申请？' : '是否撤销申请？',
            done: '撤销成功',
          }}
          applyAgain={() => applyAgain(this)}
        />
      </>
    );
  },
});
