import type { RowOf } from '#/framework/data/entity';
import { askFirst } from '#/framework/runtime/overlays/Alert5';
import { MessageManager } from '#/framework/runtime/overlays/MessageManager';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import type { Account } from '#/pages/shared/wallet/AccountList';
import { callUnit } from '#/pages/shared/server/callUnit';
import { walletHolder } from '#/pages/shared/wallet/walletSignOn';
import type { hGOdOt9E } from '../dataset/DianPuShenHe';

type Found = RowOf<typeof hGOdOt9E, 'relationKey'>;

export const kinds = ['个人账户', '企业账户'] as const;
type Kind = (typeof kinds)[number];

export default handlers({
  __initPage_BangDingQianBaoQuBangDing() {
    Object.assign(this.state, { found: {} });
  },

  afterload_kAR2fGbI(_reply, rows: Found[]) {
    const accounts = rows.map(({ relationKey: Faccount, fullName: FaccountName, tel: Ftel, sql_type }) => {
      const kind: Kind = sql_type === '个人账户' ? '个人账户' : '企业账户';
      return { Faccount, FaccountName, Ftel, kind };
    });
    this.setState({ found: Object.groupBy(accounts, ({ kind }) => kind) });
  },

  loaderror_kAR2fGbI() {
    this.setState({ found: {} });
  },

  /** "绑定钱包" */
  onPress_NN9SfvyF() {
    const { chosen } = this.state;
    if (!chosen) return MessageManager.show('请选择账户', 'warn');
    askFirst('是否选择此账户绑定？', () => this.whileBusy(() => bind(this, chosen)));
  },

  /** "开户" */
  onPress_fWATjQUF() {
    askFirst('是否开通账户？', () => this.MbPushData_hNrFYlhJ.push(walletHolder(this)));
  },
});

/** By the phone number that is being asked for. */
export function search(page: MbComponent) {
  page.setState({ found: undefined, chosen: undefined });
  return page.MbDataSet_kAR2fGbI.load({ tel: page.MbTextInput_UFLn2Uej.getValue() });
}

async function bind(page: MbComponent, { Faccount: Fid, FaccountName: fullName, Ftel: tel, kind }: Account & { kind: Kind }) {
  const { success, msg } = await callUnit('GeRenZhongXin/WoYaoJiaMeng/WoYaoJiaMeng', 5, { Fid, dotype: kind, fullName, tel });
  if (!success) return page.showHUD({ title: '系统提示', message: msg }, 'alert', -1);
  MessageManager.show('绑定成功！', 'success');
  page.pushDataCallback('');
  page.goBack();
}
