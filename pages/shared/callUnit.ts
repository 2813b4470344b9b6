import { AppConfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';

/**
 * Runs an operation of a func unit on the server: `callUnit('DingDanGuanLi/GouWuChe/GouWuChe', 1, { dotype: 'add', … })`.
 * The unit is named by its module's place and itself; `query` is for what some operations read from the address. A
 * refusal has been in the message bar when it arrives here.
 */
export function callUnit(unit: string, operation: number | string, data: Record<string, any> = {}, query: Record<string, string> = {}) {
  const at = unit.lastIndexOf('/');
  const asked = new URLSearchParams({ ftype: String(operation), ...query });
  const url = `${AppConfig.serverUrl}/pelv/APP/${unit.slice(0, at)}/func${unit.slice(at)}.func?${asked}`;
  return request({ url, method: 'POST', data });
}
