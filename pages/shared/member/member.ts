import { useSyncExternalStore } from 'react';
import { deviceEvents } from '#/framework/core/emitter';
import { UsUtils } from '#/framework/core/session';
import { signInEvent } from '#/framework/runtime/navigation/signInScreen';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/** Whoever has a sign-in is a member. The server says when it has ended, and then it is gone. */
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
