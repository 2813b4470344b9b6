import { alertFailure } from '#/framework/runtime/overlays/Alert5';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/**
 * What happens on a page. Each handler is named for its event and the control, data set or push node that raises it
 * ('onPress_b2HTiIHu', 'afterload_dnec1UUI', 'callback_etd5mnuk'), or for a moment of the page's life
 * ('__didMount_WoDeDiZhi'), and runs with the page as `this`; handlers of controls in a list row with that row.
 */
export type Handlers = Record<string, (...args: any[]) => any>;

export const handlers = <Table extends Handlers>(table: Table & ThisType<MbComponent<any>>): Table => table;

export const handlerName = (event: string, id: string) => `${event}_${id.slice(-8)}`;

/** Handlers need not catch: an error of theirs is shown, a failed request has been shown already. */
export function runHandler(table: Handlers, name: string, receiver: any, args: any[]) {
  try {
    const result = table[name]?.apply(receiver, args);
    if (typeof result?.catch === 'function') result.catch(alertFailure);
    return result;
  } catch (error) {
    alertFailure(error);
  }
}
