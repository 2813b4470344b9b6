import { AppConfig } from '#/framework/core/config';
import { isServedBy } from '#/framework/core/servers';
import { UsUtils } from '#/framework/core/session';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

export type Service = PageWith<{ state: { iswebViewLoad?: boolean } }>;

export default handlers<Service>({
  /** The first page draws itself for a moment. Later loads change nothing. */
  onLoadEnd_PL9BaHNT() {
    setTimeout(() => !this.isRemoved && this.setState({ iswebViewLoad: true }), 1000);
  },
});

/**
 * The site knows the member by the login token in its address. So it has to be reached safely, unless it lies on the
 * project server, which gave the token out.
 */
export function siteAddress() {
  const { serviceUrl, serviceOperator, serverUrl: host, projectName } = AppConfig;
  const isSafe = serviceUrl.startsWith('https://') || isServedBy(serviceUrl, [host]);
  const data = JSON.stringify({ host, projectName, token: (isSafe && UsUtils.lgToken) || '' });
  return `${serviceUrl}/#/mobileservice?operator=${serviceOperator}&visType=qor&data=${encodeURIComponent(data)}`;
}
