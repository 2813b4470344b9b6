import type { Collection } from '#/framework/data/Collection';
import type { Row } from '#/framework/data/entity';
import { PushUtils, type QueryCondition } from '#/framework/runtime/navigation/PushUtils';

/**
 * Loads the rows of a data set that belong to a chosen row of another one: their field `target` equals the chosen row's
 * field `source`, or what `read` makes of that row. Without a chosen row all are loaded. The condition stands under the
 * control's id, and joins those of other controls.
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
