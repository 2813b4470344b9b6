import type { Collection } from '#/framework/data/Collection';
import type { Row } from '#/framework/data/entity';
import { PushUtils, type QueryCondition } from '#/framework/runtime/navigation/PushUtils';

/**
 * Loads the rows of a data set that belong to a chosen row of another one: `target` is a field of theirs, `source` one of
 * the chosen row, of which `read` may say something else. Without such a row all are loaded. The condition joins those
 * of others, under the control's id.
 */
export function filterByRow(
  dataSet: Collection & Record<string, any>,
  id: string,
  conditions: QueryCondition[],
  row?: Row,
  read: (row: Row, target: string, source: string) => unknown = (given, _target, source) => given[source],
) {
  const valueOf = ({ target, source }: QueryCondition) => (row && read(row, target!, source!)) ?? undefined;
  const filled = conditions.map((condition) => ({ ...condition, value: valueOf(condition) }));
  dataSet.conditionManager.addCondition(id, PushUtils.paramForQueryCdions(filled));
  return dataSet.load(dataSet.conditionManager.getCondition());
}
