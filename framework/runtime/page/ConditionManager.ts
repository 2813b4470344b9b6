import { Params } from '#/framework/data/Params';
import { types } from '#/framework/data/values';
import { Where } from '#/framework/data/Where';

/** Rows narrowed by a query, a condition tree, or values that fields must equal. */
export type Condition = Params | Where | Record<string, any> | null | undefined;

/**
 * What the rows of one data set must meet. The page that opened this one, filters, handlers and controls each set
 * their own condition; a load takes all of them.
 */
export class ConditionManager {
  private push?: Params;
  private filter?: Params;
  private custom?: Params;
  private named = new Map<string, Params | undefined>();

  addPushCondition(condition?: Condition) {
    this.push = this.formatCondition(condition);
  }

  addFilterCondition(condition?: Condition) {
    this.filter = this.formatCondition(condition);
  }

  addCustomCondition(condition?: Condition) {
    this.custom = this.formatCondition(condition);
  }

  addCondition(name: string, condition?: Condition) {
    this.named.set(name, this.formatCondition(condition));
  }

  removeCondition(name: string) {
    this.named.delete(name);
  }

  /** The condition as an "and" tree in a query of its own; nothing for an empty record. */
  formatCondition(condition: Condition): Params | undefined {
    if (!condition || !Object.keys(condition).length) return undefined;
    const query = new Params();
    if (condition instanceof Params) query.where.addWhere(condition.where);
    else if (condition instanceof Where) query.where.addWhere(condition);
    else query.where.addWhere(equalities(condition));
    return query;
  }

  /** A new query that asks for all conditions at once. */
  getCondition() {
    const conditions = [this.push, this.filter, this.custom, ...this.named.values()];
    const [first, ...others] = conditions.flatMap((condition) => condition?.where ?? []);
    const query = new Params({ where: first?.copy() });
    for (const other of others) query.where.addWhere(other);
    return query;
  }
}

function equalities(values: Record<string, any>) {
  const where = new Where();
  for (const [field, value] of Object.entries(values)) {
    where.eq(field, value, types[typeof value as keyof typeof types]);
  }
  return where;
}
