import type { Collection } from './Collection';
import type { Row } from './entity';
import { Params } from './Params';
import { queryHelper, type Condition, type QueryOptions } from './queryHelper';
import { Where } from './Where';

interface ExportOptions {
  /** Export the given rows without the parameters of the last query. */
  mergeLastParam?: boolean;
  csv?: unknown;
  [exportParameter: string]: any;
}

/** Has the server make a file of the given rows, or of all that a condition finds. Answers with the file's place. */
export function exportRows(
  dataSet: Collection,
  subject: Row[] | Condition | undefined,
  toParams: (condition?: Condition) => Params,
  { exportPathUrl = '', ...options }: QueryOptions & { exportPathUrl?: string },
  { mergeLastParam, ...extParam }: ExportOptions,
) {
  const params = Array.isArray(subject)
    ? toParams(rowsByKey(dataSet, subject, mergeLastParam))
    : toParams(subject ?? dataSet.lastParam);
  params.where.setPage(-1, -1);
  const place = queryHelper.getExportParam({ request: options.request, url: exportPathUrl, csv: extParam.csv });
  place
    .then(({ dataPack }) => {
      const all = { ...options, extParam: { ...extParam, ...dataPack } };
      return queryHelper.exportData(params, dataSet.modelFile, dataSet.funcPath, all);
    })
    // The request layer has shown the failure.
    .catch(() => {});
  return place;
}

function rowsByKey(dataSet: Collection, rows: Row[], mergeLastParam?: boolean) {
  if (!dataSet.primary.length) throw new Error('没有配置主键无法按数据导出');
  const where = new Where({ join: 'or' });
  for (const row of rows) {
    const group = new Where();
    for (const [field, value] of Object.entries(dataSet.getPrimaryData(row))) group.eq(field, value);
    where.addWhere(group);
  }
  if (!mergeLastParam) {
    const isParameter = (fileType: string) => fileType === 'userParam' || fileType === 'cdionParam';
    const parameters = Object.values(dataSet.fields).filter((field) => isParameter(field.fileType));
    for (const { name } of parameters) where.addWhere(dataSet.lastParam?.where.getConditionByKey(name));
  }
  return new Params({ where, returnTotal: false, zcQuery: dataSet.zcQuery });
}
