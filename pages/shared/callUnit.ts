import { AppConfig } from '#/framework/core/config';
import { request } from '#/framework/core/request';

/**
 * Runs an operation of a func unit on the server: `callUnit('DingDanGuanLi/GouWuChe/GouWuChe', 1, { dotype: 'add', … })`.
 * The unit is named by its module's place and itself. A refusal has been in the message bar when it arrives here.
 */
export function callUnit(unit: string, operation: number | string, data: Record<string, any>) {
  const at = unit.lastIndexOf('/');
  const url = `${AppConfig.serverUrl}/pelv/APP/${unit.slice(0, at)}/func${unit.slice(at)}.func?ftype=${operation}`;
  return request({ url, method: 'POST', data });
}
