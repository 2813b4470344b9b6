import { createContext, useContext } from 'react';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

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

/** Whatever stands on a page or in a row, by its id. */
export const membersOf = (holder: object) => holder as Record<string, any>;

/** The page in which this is drawn: `usePage<CartPage>()`. */
export const usePage = <Page extends MbComponent<any, any> = MbComponent>(): Page => useContext(HolderContext)!.page;
