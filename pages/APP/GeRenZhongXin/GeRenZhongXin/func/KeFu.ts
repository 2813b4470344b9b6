import { AppConfig } from '#/framework/core/config';
import { isServedBy } from '#/framework/core/servers';
import { UsUtils } from '#/framework/core/session';
import { handlers } from '#/framework/runtime/page/handlers';
import type { PageWith } from '#/framework/runtime/page/MbComponent';

export type Service = PageWith<{ state: { iswebViewLoad?: boolean } }>;

export default handlers<Service>({
  /** The site still draws itself for a moment after its first page has loaded. Later loads change nothing. */
  onLoadEnd_PL9BaHNT() {
    setTimeout(() => !this.isRemoved && this.setState({ iswebViewLoad: true }), 1000);
  },
});

/**
 * The login token in the address tells the site who the member is. The token goes out over a secure connection only, or to
 * the project server, which issued it.
 */
export function siteAddress() {
  const { serviceUrl, serviceOperator, serverUrl: host, projectName } = AppConfig;
  const isSafe = serviceUrl.startsWith('https://') || isServedBy(serviceUrl, [host]);
  const data = JSON.stringify({ host, projectName, token: (isSafe && UsUtils.lgToken) || '' });
  return `${serviceUrl}/#/mobileservice?operator=${serviceOperator}&visType=qor&data=${encodeURIComponent(data)}`;
}
