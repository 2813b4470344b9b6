import type { Collection } from '#/framework/data/Collection';
import type { Row } from '#/framework/data/entity';
import { PushUtils, type QueryCondition } from '#/framework/runtime/navigation/PushUtils';

/**
 * Loads the rows of a data set that belong to a chosen row of another one: `target` is a field of theirs, `source` one of
 * the chosen row. Without such a row all are loaded. The condition joins those of others, under the control's id.
 */
export function filterByRow(dataSet: Collection & Record<string, any>, id: string, conditions: QueryCondition[], row?: Row) {
  const filled = conditions.map((condition) => ({ ...condition, value: row?.[condition.source!] ?? undefined }));
  dataSet.conditionManager.addCondition(id, PushUtils.paramForQueryCdions(filled));
  return dataSet.load(dataSet.conditionManager.getCondition());
}
