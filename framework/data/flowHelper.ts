import { uriconfig } from '#/framework/core/config';
import type { Row } from './entity';
import { errorOption, withQuery, type Request } from './request';

interface FlowOptions extends Row {
  request: Request;
  /** The address to ask. By default it is the configuration's of the same name. */
  url?: string;
}

const post =
  (name: string, body: string) =>
  ({ request, url = uriconfig[name], ...options }: FlowOptions) =>
    request({ url, method: 'post', data: options[body] });

/** Asks with the named options as query keys. The first is always sent, even when it is empty. */
const get =
  (name: string, first: string, ...others: string[]) =>
  ({ request, url = uriconfig[name], ...options }: FlowOptions) =>
    request({
      url: others.reduce((address, key) => withQuery(address, key, options[key]), `${url}?${first}=${options[first]}`),
      method: 'get',
    });

/** The workflow interface: one request for each operation. */
export const flowHelper = {
  getApprovalInfo({ request, url = uriconfig.getApprovalInfo, ftaskguid, flowtype }: FlowOptions) {
    return request({ url: withQuery(withQuery(url, 'ftaskguid', ftaskguid), 'flowtype', flowtype), method: 'post' });
  },

  processFlow({ request, url = uriconfig.processFlow, data, param, timeout, showError }: FlowOptions) {
    const body = { __body: JSON.stringify(data), ...param };
    return request({ url, method: 'post', data: body, ...(timeout && { timeout }), ...errorOption(showError) });
  },

  queryTask: post('queryTask', 'param'),
  getFlowInfo: post('getFlowInfo', 'data'),

  withdrawtask: get('withdrawtask', 'ftaskguid'),
  taskDiagram: get('taskDiagram', 'fmodelpath', 'fversion', 'forderguid'),
  openOrdernumber: get('openOrdernumber', 'fordernumber'),
  umpireOrder: get('umpireOrder', 'fordernumber'),

  ganttChart({ request, url = uriconfig.ganttChart, fordernumber }: FlowOptions) {
    return request({ url: withQuery(url, 'fordernumber', fordernumber), method: 'get' });
  },
};
