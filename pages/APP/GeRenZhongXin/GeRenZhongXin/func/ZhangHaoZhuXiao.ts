import { forgetMember } from '#/app/login/forgetMember';
import { HttpError } from '#/framework/core/http';
import { askFirst, refuse } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent, PageWith } from '#/framework/runtime/page/MbComponent';
import { callUnit } from '#/pages/shared/server/callUnit';

/** `hasLostAnswer`: the server may have closed the account already, and only its answer got lost. */
type Closing = PageWith<{ hasLostAnswer?: boolean }>;

export default handlers<Closing>({
  /** "申请注销" */
  onPress_gQ1aciFd() {
    if (!this.MbCheckBox_d9tPr1KV.getChecked()) return refuse('请勾选接受注销协议');
    const question = '是否确认申请注销，注销后所有数据将自动清除，并不可恢复，请谨慎操作？';
    const close = () => {
      const hindrance = whatHinders(this);
      return hindrance ? refuse(hindrance) : this.whileBusy(() => closeAccount(this));
    };
    askFirst(question, close, { title: '系统提示', isFinal: true });
  },
});

/** Why the account cannot close yet. The server checks the same once more. */
function whatHinders({ MbDataSet_ZwqQRVhe: orders, MbDataSet_TS1ajnNC: accounts }: MbComponent) {
  const [[open], [account]] = [orders.data, accounts.data];
  if (!open || !account) {
    for (const dataSet of [orders, accounts]) if (!dataSet.data.length && !dataSet.loading) void dataSet.load().catch(() => {});
    return '账号信息还没有加载出来，请稍后再试';
  }
  if (open.sum1 > 0) return '您的订单未完成不能注销！';
  if (account.Fmoney1 > 0) return '您的账号余额未清空不能注销！';
  if (account.Flevel > 0) return '您的账号是会员不能注销！';
  return undefined;
}

async function closeAccount(page: Closing) {
  const { fuserid } = page.MbDataSet_TS1ajnNC.data[0];
  const asked = callUnit('GeRenZhongXin/GeRenZhongXin/YongHuXinXi', 1, { fuserid, dotype: 'update' });
  const { status, msg } = await asked.catch((error) => {
    // The sign-in has gone together with the account: the first request has closed it, and only its answer got lost.
    if (error.status === 401 && page.hasLostAnswer) return { status: 200, msg: '' };
    page.hasLostAnswer = error instanceof HttpError && error.isLost;
    throw error;
  });
  if (status !== 200) return refuse(msg);
  await forgetMember();
  await page.MbPushData_qtJSkPGB.push();
  MessageManager.show('注销账号成功', 'success');
}
