import { AppState } from 'react-native';
import { storage } from './storage';
import { toError } from './toError';

export type ErrorHandler = (error: Error, isFatal: boolean) => void;

const IN_FRONT = 'app_in_front';

/** The phone's script engine tells of rejected promises that nobody handled. */
interface RejectionTracker {
  enablePromiseRejectionTracker?: (options: {
    allRejections: boolean;
    onUnhandled: (id: number, reason: unknown) => void;
  }) => void;
}

let handle: ErrorHandler | undefined;

export const errors = {
  /** Takes every error that nobody caught; a rejected promise is never fatal. A new handler replaces the last. */
  onUncaught(handler: ErrorHandler): void {
    handle = handler;
    ErrorUtils.setGlobalHandler((error: unknown, isFatal?: boolean) => handler(toError(error), !!isFatal));
    (HermesInternal as RejectionTracker | null)?.enablePromiseRejectionTracker?.({
      allRejections: true,
      onUnhandled: (_id, reason) => handler(toError(reason), false),
    });
  },

  /** Reports an error that was caught, but should be known. */
  report: (error: unknown): void => handle?.(toError(error), false),

  /**
   * A crash of the phone's side ends the script, too, so it is told by the next run: it finds that the last one ended
   * while it was in front.
   */
  async onNativeCrash(handler: (error: Error) => void): Promise<void> {
    const wasInFront = (await storage.get(IN_FRONT)) === 'true';
    const mark = () => storage.set(IN_FRONT, String(AppState.currentState === 'active')).catch(console.warn);
    AppState.addEventListener('change', mark);
    await mark();
    if (wasInFront) handler(new Error('The last run of the app ended while it was in front'));
  },
};
