import type { Row } from './entity';
import { Orders } from './Orders';
import { Params } from './Params';
import { rowToCol } from './pivot';
import { errorOption, withQuery, type Request } from './request';
import { types } from './values';
import { Where } from './Where';

/** A query parameter, a condition tree, or field values that the rows shall have. */
export type Condition = Params | Where | Row;

export interface QueryOptions {
  request: Request;
  url: string;
  method?: string;
  /** The name of another project to ask. */
  pn?: string;
  viewItemId?: string;
  /** Further keys of the body. They win over the others. */
  extParam?: Row;
  showError?: boolean;
  [requestOption: string]: any;
}

/** The generic query interface: conditions go out, a page of rows comes back. */
function query(
  condition: Condition | undefined,
  modelFilePath: string | undefined,
  funcPath: string | undefined,
  options: QueryOptions,
) {
  const { request, url, method = 'post', pn, viewItemId, extParam, showError, ...rest } = options;
  const data = {
    ...(condition ? toParams(condition).toStringWithKey() : { queryCdion: '{}' }),
    modelFilePath,
    __funcpath: funcPath,
    viewItemId,
    ...extParam,
  };
  return request({ ...rest, ...errorOption(showError), url: withQuery(url, 'pn', pn), method, data });
}

/** Field values may hold `$pageIndex` and `$pageSize`; a null value asks for rows without one. */
function toParams(condition: Condition): Params {
  if (condition instanceof Params) return condition;
  if (condition instanceof Where) return new Params({ where: condition });
  const { $pageIndex, $pageSize, ...values } = condition as Row;
  const where = new Where();
  for (const [name, value] of Object.entries(values)) where.addValue(name, value);
  if ($pageIndex != null && $pageSize != null) where.setPage($pageIndex, $pageSize);
  return new Params({ where });
}

/** The server makes a file of rows, or of all that a query finds. */
function exportData(
  condition: Condition | undefined,
  modelFilePath: string | undefined,
  funcPath: string | undefined,
  options: QueryOptions,
) {
  const { request, url, method = 'post', pn, viewItemId, extParam = {} } = options;
  const { sheetStyle, __slaveExport, ...rest } = extParam;
  const params = condition && toParams(condition);
  const sheet = {
    ...(params && {
      __body: params.toJSON(),
      pageNum: params.where.pageNum,
      pageSize: params.where.pageSize,
      viewItemId,
    }),
    __funcpath: funcPath,
    modelFilePath,
    __sheetStyle: sheetStyle,
    __slaveExport: __slaveExport ?? (params?.zcQuery || undefined),
  };
  const data = { __sheetDatas: JSON.stringify([sheet]), __isIntercept: false, ...rest };
  return request({ url: withQuery(url, 'pn', pn), method, data });
}

const getExportParam = ({ request, url, csv }: { request: Request; url: string; csv?: unknown }) =>
  request({ url: withQuery(url, 'csv', csv), method: 'get' });

export const queryHelper = { Param: Params, Where, Orders, types, query, exportData, getExportParam, rowToCol };
