import { createContext, useContext } from 'react';

/**
 * A page, or a row of a list: whoever holds the controls drawn in it, each as a member named by its id.
 * Controls find their holder through this context, and events without a handler of their own go to its page.
 */
export interface Holder {
  [id: string]: any;
  /** The page: the holder itself, or the one that the row belongs to. */
  readonly page: any;
  /** Runs the page's handler of an event, if it has one: '<event>_<the end of the id>'. */
  raise(event: string, id: string, ...args: any[]): any;
}

export const HolderContext = createContext<Holder | null>(null);

/** The page in which this is drawn. */
export const usePage = () => useContext(HolderContext)!.page;
