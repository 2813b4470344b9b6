import type { FuncReply } from '#/framework/core/request';
import type { Collection } from '#/framework/data/Collection';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/**
 * What happens on a page, with the page as `this`: events, and what other pages call. An event's handler is named for
 * it and the control, data set or push node that raises it ('onPress_b2HTiIHu', 'afterload_dnec1UUI',
 * 'callback_etd5mnuk'), or for a moment of the page's life ('__didMount_WoDeDiZhi'). Events in a list row hand over the
 * row first. The steps of a page are plain functions that take the page.
 */
export interface Handlers {
  [name: `afterload_${string}`]: (reply: FuncReply, rows: never, dataSet: Collection) => unknown;
  [name: `aftersave_${string}`]: (reply: FuncReply, dataSet: Collection) => unknown;
  /** Other handlers say themselves what they are handed: `onPress_phVSZb4Y(address: MbListViewItem<Address>)`. */
  [name: string]: (...args: never[]) => unknown;
}

/** `handlers<CartPage>({ … })` where the page keeps something of its own. */
export const handlers = <Page extends MbComponent<any, any> = MbComponent>(table: Handlers & ThisType<Page>): Handlers => table;

/** Events are named for what follows the last "_" of the id. */
export const handlerName = (event: string, id: string) => `${event}_${id.slice(id.lastIndexOf('_') + 1)}`;
