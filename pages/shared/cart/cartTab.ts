/*
 * Switches to the tab with this id, so that callers need not know it.
 */
import { showTab } from '#/framework/runtime/navigation/tabs';

export const showCart = () => showTab('MbTabBarItem_htWDGBcm');
