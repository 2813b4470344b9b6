import { useSyncExternalStore } from 'react';
import { deviceEvents } from '#/framework/core/emitter';
import { UsUtils } from '#/framework/core/session';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** Whether a member is signed in. The token is removed when the server says that the sign-in has ended. */
export const isSignedIn = () => !!UsUtils.lgToken;

/** `isSignedIn` for views: what only members see comes with the sign-in, and goes when that ends. */
export const useSignedIn = () => useSyncExternalStore(hearSignIn, isSignedIn);

const hearSignIn = (hear: () => void) => {
  const listening = deviceEvents.on(signInEvent, hear);
  return () => listening.remove();
};

/** Takes the step; a guest is asked to sign in first. */
export const whenSignedIn = <Result>(page: MbComponent<any, any>, step: () => Result) =>
  isSignedIn() ? step() : void page.navigateToLogin();
