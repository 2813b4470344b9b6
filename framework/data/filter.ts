/*
 * Judges one row at a time: a function is called with the data set as `this`, while a condition
 * tree is walked down to its single comparisons.
 */
import type { Collection } from './Collection';
import type { Row } from './entity';
import { Where, type WhereCondition } from './Where';

type Predicate = (this: Collection, row: Row) => unknown;

/** Which of a data set's rows a filter in memory lets through, without asking the server. */
export function passes(dataSet: Collection, filter: Predicate | Where | undefined, row: Row) {
  if (!filter) return true;
  return filter instanceof Where ? accepts(filter, row) : !!filter.call(dataSet, row);
}

/**
 * A tree without items accepts the row, whatever its join.
 */
function accepts({ join, items }: Where, row: Row): boolean {
  let result = true;
  for (const item of items) {
    // A sign that `compare` does not know gives undefined and leaves the result as it was.
    result = item instanceof Where ? accepts(item, row) : (compare(item, row[item.name]) ?? result);
    // 'or' is settled by the first true, any other join by the first false.
    if (result === (join === 'or')) break;
  }
  return result;
}

function compare({ sign, value }: WhereCondition, held: any): boolean | undefined {
  // Empty values stay undefined, so that 'like' cannot find them as the text "null".
  const text = held === null || held === undefined ? undefined : String(held);
  switch (sign) {
    case 'eq': return held === value;
    case 'noteq': return held !== value;
    case 'isnull': return held === null;
    case 'isnotnull': return held !== null;
    case 'gt': return held > value;
    case 'gteq': return held >= value;
    case 'lt': return held < value;
    case 'lteq': return held <= value;
    case 'like': return text !== undefined && text.includes(value);
    case 'likeLeft': return text !== undefined && text.startsWith(value);
    case 'likeRight': return text !== undefined && text.endsWith(value);
    case 'in': return value.includes(held);
    case 'notIn': return !value.includes(held);
    case 'between': {
      // Both bounds count as inside; a single value sets only the lower one.
      const [from, ...others] = Array.isArray(value) ? value : String(value).split('到');
      return held >= from && (!others.length || held <= others.at(-1));
    }
  }
}
