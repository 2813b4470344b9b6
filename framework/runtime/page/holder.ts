import { createContext } from 'react';

/**
 * A page, or a row of a list: whoever holds the controls drawn in it, each as a member named by its id.
 * Controls find their holder through this context, and events without a handler of their own run its handlers.
 */
export interface Holder {
  [id: string]: any;
  /** The page: the holder itself, or the one that the row belongs to. */
  readonly page: any;
  callEventFunc(name: string, ...args: any[]): any;
}

export const HolderContext = createContext<Holder | null>(null);
