/*
 * Reports the page's visibility changes as "active" or "background"; without a document, watching
 * and removing do nothing.
 */
import type * as phone from './appState';

export const appState: typeof phone.appState = {
  watch(listener) {
    const page = globalThis.document as Document | undefined;
    const report = () => listener(page!.hidden ? 'background' : 'active');
    page?.addEventListener('visibilitychange', report);
    return { remove: () => page?.removeEventListener('visibilitychange', report) };
  },
};
