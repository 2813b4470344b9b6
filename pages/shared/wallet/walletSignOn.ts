import { AppConfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';
import { UsUtils } from '#/framework/core/session';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** The phone number and the id by which the bank wallet knows the member. */
export type WalletHolder = { phone?: string | null; userId?: string };

/** The member whom the opener names, else the one who is signed in. */
export function walletHolder(page: MbComponent<any, any, WalletHolder>): WalletHolder {
  const { phone, userId } = page.getPushCustomData() ?? {};
  return { phone: phone ?? UsUtils.userInfo?.fmbphone, userId: userId ?? UsUtils.userInfo?.fuserid };
}

/** The address of the bank wallet's page with the member's accounts. Its ticket signs him in there, once. */
export async function walletAddress({ phone, userId }: WalletHolder) {
  const { singleSignUrl, singleSignClientId, nvxH5 } = AppConfig;
  const { status, dataPack: ticket, msg } = await request({
    url: `${singleSignUrl}/sso/get-ticket?clientId=${singleSignClientId}&token=${UsUtils.lgToken}`,
  });
  if (status !== 200) throw new Error(msg);
  // Encoded, what the opener has named cannot bring a ticket of its own.
  const [username, outUserId] = [phone, userId].map((name) => encodeURIComponent(String(name)));
  const signOn = `username=${username}&industryType=4&ticket=${ticket}&outUserId=${outUserId}`;
  return `${nvxH5}/#/pages/wallet/bindList?params=${btoa(signOn)}`;
}
