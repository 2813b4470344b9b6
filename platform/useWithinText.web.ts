import type * as phone from './useWithinText';

/** In browsers each part can have a line height of its own. */
export const useWithinText: typeof phone.useWithinText = () => false;
