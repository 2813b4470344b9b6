/*
 * Opens the goods of a pressed group buy, and lets a member join one. Joining passes through
 * sign-in, a question and the server call in that order, and ends with a push of the order whose
 * number the server returned.
 */
import type { MbListViewItem } from '#/framework/components/list/MbListViewItem';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { changed } from '#/framework/runtime/page/changes';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { ToldGoods } from '#/pages/shared/goods/cardOf';
import { whenSignedIn } from '#/pages/shared/member/member';
import type { ToldOrder } from '#/pages/shared/orders/ToldOrder';
import { callOnce } from '#/pages/shared/server/callUnit';
import type { GroupBuy } from './groupBuy';

export default handlers({
  onPress_Tulokcoh({ data }: MbListViewItem<GroupBuy>) {
    return this.MbPushData_k2XU42ly.push<ToldGoods>({ FgoodsId: data.Fid_JO, FshopId: data.FshopId_JO });
  },
});

export const join = (page: MbComponent, { FNUMBER: groupId }: GroupBuy) =>
  whenSignedIn(page, () =>
    askFirst('是否要加入团购?', async () => {
      // The page loads anew even after a refusal: the member has seen an old state of things.
      const joining = () => callOnce('ShouYe/ShouYe', 7, { groupId }).finally(() => void changed('orders'));
      // If the call rejects, no order is pushed, although the orders have already been announced
      // as changed. The question comes before this, so declining it sends nothing.
      const { fnumber } = await page.whileBusy(joining, '正在加载订单...');
      return page.MbPushData_hKGqqRiR.push<ToldOrder>({ FNUMBER: fnumber });
    }),
  );
