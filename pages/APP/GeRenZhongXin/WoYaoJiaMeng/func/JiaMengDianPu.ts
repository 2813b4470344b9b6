import { OrgFunc } from '#/framework/core/session';
import { changed } from '#/framework/runtime/page/changes';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { whenSignedIn } from '#/pages/shared/member/member';
import type { Told } from './TiJiaoChengGongJiaRu';

/** "加入" applies to the enterprise, once more if it has answered before, and opens the page of the application. */
export const join = (page: MbComponent, FNUMBER: string) =>
  whenSignedIn(page, async () => {
    const { MbDataSet_oTTPf3yE: joins, MbPushData_ONJT5UdV: status } = page;
    await status.prepare();
    await page.whileBusy(async () => {
      // An application that was sent but got no answer goes out again as it is.
      const isSent = joins.getDirty() && joins.data[0]?.FNUMBER === FNUMBER;
      if (!isSent) await joins.load({ SYS_FOPERATOR: OrgFunc.userId(), FNUMBER });
      if (joins.data.length) joins.data[0].Fstate = '审核中';
      else joins.add({ FNUMBER });
      await joins.save({ isFollowed: true });
    }, '正在加入中...');
    void changed('member');
    await status.push<Told>({ FGUID: joins.data[0].FGUID });
  });
