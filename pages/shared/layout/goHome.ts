import { showTab } from '#/framework/runtime/navigation/tabs';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export const showHome = () => showTab('MbTabBarItem_WSpumrmj');

/**
 * Shows the home page. If the app's tabs are not open, the page's push node `way` opens it. A member who has left the page
 * meanwhile stays where he is.
 */
export const goHome = (page: MbComponent, way: string) => !page.isRemoved && (showHome() || page.push(way));

/** "首页" in the bar of pages that links open: a member who came by a link has no way back, and goes on there. */
export const homeItem = { icon: { systemIcon: 'homeOutline' }, title: '首页', onPress: showHome };
