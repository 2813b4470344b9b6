import { UsUtils } from '#/framework/core/session';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** Whoever has a sign-in is a member. The server says when it has ended, and then it is gone. */
export const isSignedIn = () => !!UsUtils.lgToken;

/** Takes the step; a guest is asked to sign in first. */
export const whenSignedIn = <Result>(page: MbComponent<any, any>, step: () => Result) =>
  isSignedIn() ? step() : void page.navigateToLogin();
