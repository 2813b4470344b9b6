import { config } from '#/framework/core/config';
import { PublicUtils } from '#/framework/core/values/PublicUtils';
import { navigate } from '#/framework/runtime/navigation/navigation';

/**
 * In a browser an address opens any screen: `/?open=WoDeDiZhi&params={"push":{"customData":{"typePage":"待付款详情"}}}`.
 * `open` is a route name, a view path or a page's name.
 */
export function openAddressed() {
  if (typeof location !== 'object' || !location.search) return;
  const query = new URLSearchParams(location.search);
  const open = query.get('open');
  if (!open) return;
  const routeName = open.includes('/') ? PublicUtils.parsePagePath(open) : (config.findRouteName(open) ?? open);
  navigate(routeName, JSON.parse(query.get('params') || '{}'));
}
