import { findPage } from '#/framework/runtime/navigation/cm';
import { showTab } from '#/framework/runtime/navigation/tabs';

const tab = 'MbTabBarItem_htWDGBcm';

export const showCart = () => showTab(tab);

/** The number of goods that it holds, at the tab's title. */
export const setCartBadge = (units: number) => findPage('ShouYe')?.MbTabBar_zmJzYZQj.setBadge(tab, units);
