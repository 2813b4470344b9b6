import { findPage } from '#/framework/runtime/navigation/cm';
import { showTab } from '#/framework/runtime/navigation/tabs';

const tab = 'MbTabBarItem_htWDGBcm';

export const showCart = () => showTab(tab);

/** The number of goods that it holds, at the tab's title: as told, or as the server counts. */
export const setCartBadge = (units: number) => findPage('ShouYe')?.MbTabBar_zmJzYZQj.setBadge(tab, units);
export const countCart = () => findPage('ShouYe')?.MbDataSet_XNLg7RJd.load();
