import { showTab } from '#/framework/runtime/navigation/tabs';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/**
 * Shows the home page: at once where the tabs are open. Else the server says what that push node of the page opens. Who has
 * left the page meanwhile stays where he is.
 */
export const goHome = (page: MbComponent, way: string) =>
  !page.isRemoved && (showTab('MbTabBarItem_WSpumrmj') || page.push(way));
