import { AppConfig, uriconfig } from '#/framework/core/config';
import { request, requestOnce, type RequestDescription } from '#/framework/core/request';

type Values = Record<string, any>;

/**
 * The address of an operation of a func unit. The unit is called by its module's path and its own name; `query` is for what
 * some operations read from the address.
 */
export function unitAddress(unit: string, operation: number | string, query: Record<string, string> = {}) {
  const at = unit.lastIndexOf('/');
  const asked = new URLSearchParams({ ftype: String(operation), ...query });
  return `${AppConfig.serverUrl}/pelv/APP/${unit.slice(0, at)}/func${unit.slice(at)}.func?${asked}`;
}

/** The address of a service that belongs to no unit. */
export const serviceAddress = (name: string) =>
  `${AppConfig.serverUrl}/koroute/interface/${name}.do?pn=${uriconfig.projectName}`;

/**
 * Runs an operation of a func unit on the server: `callUnit('DingDanGuanLi/GouWuChe/GouWuChe', 1, { dotype: 'add', … })`.
 * The message bar has shown a refusal before it arrives here.
 */
export const callUnit = (
  unit: string,
  operation: number | string,
  data: Values = {},
  query?: Record<string, string>,
  options?: Partial<RequestDescription>,
) => request({ ...options, url: unitAddress(unit, operation, query), method: 'POST', data });

/** Runs an operation that must happen only once, such as an order, or goods that go into the cart. */
export const callOnce = (unit: string, operation: number | string, data: Values = {}) =>
  requestOnce({ url: unitAddress(unit, operation), method: 'POST', data });

/** Asks a service that belongs to no unit. */
export const callService = (name: string, data: Values) => request({ url: serviceAddress(name), method: 'POST', data });
