import { getGlobalValue } from '#/framework/core/globals';
import { findPage } from '#/framework/runtime/navigation/cm';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** As the home page's last check has it. */
export const isSignedIn = () => getGlobalValue('isUserLogin') === true;

/** Takes the step; a guest is asked to sign in first. */
export const whenSignedIn = <Result>(page: MbComponent<any>, step: () => Result) =>
  isSignedIn() ? step() : void page.navigateToLogin();

/** What the member owns, owes or waits for has changed: 我的 loads its figures anew. */
export const refreshMember = () => findPage('WoDe')?.callEventFunc('refreshPageData');
