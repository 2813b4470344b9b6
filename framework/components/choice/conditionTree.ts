import { Params } from '#/framework/data/Params';
import { Where } from '#/framework/data/Where';
import type { Row } from '#/framework/data/entity';

/** The fields that say what a condition row is, and where it belongs. */
export interface ConditionFields {
  displayField: string;
  /** The field with the row's id, where that is not its text. */
  rootField?: string;
  /** The field with the id of the row above. Rows without one, or with -1, are at the top. */
  fatherField: string;
  valueField?: string;
}

/** Options under their title. */
export interface ConditionGroup {
  id: string;
  row: Row;
  options: Row[];
}

/** Groups side by side, or with three levels of rows the groups of each tab. */
export type ConditionTree = { tabs?: undefined; groups: ConditionGroup[] } | { tabs: Row[]; groups: ConditionGroup[][] };

export function treeOf(rows: Row[], { displayField, rootField = displayField, fatherField }: ConditionFields): ConditionTree {
  const isTop = (row: Row) => ['', '-1'].includes(String(row[fatherField] ?? ''));
  const idOf = (row: Row) => String(row[rootField]);
  const top = [...Map.groupBy(rows.filter(isTop), idOf).values()].map(([first]) => first);
  const below = Map.groupBy(rows.filter((row) => !isTop(row)), (row) => String(row[fatherField]));
  const groupOf = (row: Row): ConditionGroup => ({ id: idOf(row), row, options: below.get(idOf(row)) ?? [] });
  const groups = top.map(groupOf);
  const hasThirdLevel = [...below.keys()].some((father) => !groups.some(({ id }) => id === father));
  if (!hasThirdLevel) return { groups };
  return { tabs: top, groups: groups.map(({ options }) => options.map(groupOf)) };
}

/** The choice in each group, by the group's id. */
export type Chosen = Record<string, { values: unknown[]; rows: Row[] }>;

export interface ConditionRule {
  conditionField?: string;
  conditionSign?: string;
  /** Fields of an option that name the condition's field and sign. */
  queryField?: string;
  signField?: string;
}

/** The chosen options as conditions of a query: one of each group has to hold. */
export function conditionsOf(chosen: Chosen, { conditionField, conditionSign, queryField, signField }: ConditionRule) {
  const groups = Object.values(chosen).filter(({ values }) => values.length);
  if (!groups.length) return undefined;
  const condition = (name: string | undefined, sign: string, value: unknown) => ({ sign, name, desc: '', value, enabled: true });

  const isList = conditionSign === 'in' || conditionSign === 'notIn';
  const isPlain = conditionField && conditionSign && !queryField && !signField;
  const criterionData = isPlain
    ? {
        join: conditionSign === 'notIn' ? 'and' : 'or',
        items: groups.flatMap(({ values }) =>
          (isList ? [values] : values).map((value) => condition(conditionField, conditionSign, value))),
      }
    : {
        join: 'and',
        items: groups.map(({ values, rows }) => ({
          join: 'or',
          items: values.map((value, index) => {
            const row = rows[index] ?? {};
            const sign = (signField && row[signField]) || conditionSign || 'like';
            return condition(queryField ? row[queryField] : conditionField, sign, value);
          }),
        })),
      };
  return new Params({ where: new Where({ criterionData }) });
}
