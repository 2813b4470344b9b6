import { AppConfig } from '#/framework/core/config';
import { HttpError } from '#/framework/core/http';
import { request, untilAnswered, type RequestDescription } from '#/framework/core/request';
import { guid } from '#/framework/core/values/guid';

type Values = Record<string, any>;

/**
 * Where an operation of a func unit is asked for. The unit is named by its module's place and itself; `query` is for what
 * some operations read from the address.
 */
export function unitAddress(unit: string, operation: number | string, query: Record<string, string> = {}) {
  const at = unit.lastIndexOf('/');
  const asked = new URLSearchParams({ ftype: String(operation), ...query });
  return `${AppConfig.serverUrl}/pelv/APP/${unit.slice(0, at)}/func${unit.slice(at)}.func?${asked}`;
}

/**
 * Runs an operation of a func unit on the server: `callUnit('DingDanGuanLi/GouWuChe/GouWuChe', 1, { dotype: 'add', … })`.
 * A refusal has been in the message bar when it arrives here.
 */
export const callUnit = (
  unit: string,
  operation: number | string,
  data: Values = {},
  query?: Record<string, string>,
  options?: Partial<RequestDescription>,
) => request({ ...options, url: unitAddress(unit, operation, query), method: 'POST', data });

/** The marks of what nobody has heard of yet. */
const unheard = new Map<string, string>();

/**
 * The same for what must happen once: an order, goods in the cart. When the answer gets lost it asks again by itself, and
 * whoever presses the button once more asks for the same. The server knows it by its mark.
 */
export async function callOnce(unit: string, operation: number | string, data: Values = {}) {
  const what = JSON.stringify([unit, operation, data]);
  const mark = unheard.get(what) ?? guid();
  unheard.set(what, mark);
  try {
    const reply = await untilAnswered((options) => callUnit(unit, operation, { ...data, mark }, {}, options));
    unheard.delete(what);
    return reply;
  } catch (error) {
    if (!(error instanceof HttpError && error.isLost)) unheard.delete(what);
    throw error;
  }
}
