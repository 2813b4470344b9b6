import { showBusy } from '#/framework/function/dialogs/toast';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { callOnce } from '#/pages/shared/server/callUnit';
import { whenSignedIn } from '#/pages/shared/member/member';
import { reloadShown } from '#/pages/shared/server/reloadShown';
import type { GroupBuy } from './groupBuy';

export default handlers({
  onPress_Tulokcoh({ data }) {
    return this.MbPushData_k2XU42ly.push({ FgoodsId: data.Fid_JO, FshopId: data.FshopId_JO });
  },
});

export const join = (page: MbComponent, { FNUMBER: groupId }: GroupBuy) =>
  whenSignedIn(page, () =>
    askFirst('是否要加入团购?', async () => {
      try {
        const { fnumber } = await callOnce('ShouYe/ShouYe', 7, { groupId }).finally(showBusy('正在加载订单...'));
        return page.MbPushData_hKGqqRiR.push({ FNUMBER: fnumber });
      } finally {
        // Refused, the member has seen an old state of things.
        reloadShown(page.MbDataSet_ei5wMBeH).catch(() => {});
      }
    }),
  );
