import { showTab } from '#/framework/runtime/navigation/tabs';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

export const showHome = () => showTab('MbTabBarItem_WSpumrmj');

/**
 * Shows the home page: at once where the tabs are open. Else the server says what that push node of the page opens. Who has
 * left the page meanwhile stays where he is.
 */
export const goHome = (page: MbComponent, way: string) => !page.isRemoved && (showHome() || page.push(way));

/** "首页" in the bar of pages that links open: whoever came by a link has no way back, and goes on there. */
export const homeItem = { icon: { systemIcon: 'homeOutline' }, title: '首页', onPress: showHome };
