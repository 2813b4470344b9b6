/*
 * Starts the shared update check once the page has mounted.
 */
import { handlers } from '#/framework/runtime/page/handlers';
import { checkForUpdates } from '#/pages/shared/member/checkForUpdates';

export default handlers({
  __didMount_AIYunDian() {
    return checkForUpdates();
  },
});
