import { inOrderOf, matches, type Condition, type Sorting } from '#/framework/core/documents/condition';
import { isRecord } from '#/framework/core/values/record';
import type { StoredDocument } from '#/platform/documents';

export interface Grouping {
  /** The field whose value the documents of a group share. */
  by: string;
  /** The field that sorts them; `_id` decides between equals. */
  order: string;
}

/** Keeps each group sorted, so that a page of a long one (the newest messages of a chat) is cut out at once. */
export class OrderedGroups {
  private readonly groups = new Map<unknown, StoredDocument[]>();
  private readonly compare: (a: StoredDocument, b: StoredDocument) => number;

  constructor(private readonly grouping: Grouping) {
    this.compare = inOrderOf({ [grouping.order]: 1, _id: 1 });
  }

  /** `next` takes the place of `former`. Either may be missing. */
  replace(former?: StoredDocument, next?: StoredDocument) {
    if (former) {
      const group = this.groupOf(former);
      group.splice(group.lastIndexOf(former), 1);
    }
    if (next) {
      const group = this.groupOf(next);
      // A new document mostly belongs at the end.
      const isLast = !group.length || this.compare(group.at(-1)!, next) < 0;
      group.splice(isLast ? group.length : countFirst(group, (other) => this.compare(other, next) < 0), 0, next);
    }
  }

  /** The first `most` matches. Answers nothing unless the query asks for one group, in its order or the reverse. */
  find(condition: Condition, sorting: Sorting, most: number): StoredDocument[] | undefined {
    const { by, order } = this.grouping;
    const direction = Number(sorting[order]);
    const isOurs = Object.keys(sorting).join() === `${order},_id` && Number(sorting._id) === direction;
    if (!isOurs || condition[by] == null || typeof condition[by] === 'object') return undefined;

    const group = this.groups.get(condition[by]) ?? [];
    const [start, end] = this.rangeOf(group, condition[order]);
    const found: StoredDocument[] = [];
    for (let step = 0; step < end - start && found.length < most; step += 1) {
      const document = group[direction > 0 ? start + step : end - 1 - step]!;
      if (matches(document, condition)) found.push(document);
    }
    return found;
  }

  private groupOf(document: StoredDocument) {
    const value = document[this.grouping.by];
    const group = this.groups.get(value) ?? [];
    this.groups.set(value, group);
    return group;
  }

  /** The part of a sorted group in which the order field meets the condition `wanted`. */
  private rangeOf(group: StoredDocument[], wanted: any): [start: number, end: number] {
    const valueOf = (document: StoredDocument) => document[this.grouping.order] ?? '';
    const below = (limit: any) => countFirst(group, (document) => valueOf(document) < limit);
    const upTo = (limit: any) => countFirst(group, (document) => valueOf(document) <= limit);
    if (wanted == null) return [0, group.length];
    if (!isRecord(wanted)) return [below(wanted), upTo(wanted)];
    const { $gt, $lt, $lte } = wanted;
    return [$gt == null ? 0 : upTo($gt), $lt != null ? below($lt) : $lte != null ? upTo($lte) : group.length];
  }
}

/** How many at the beginning of a sorted list pass the test. */
function countFirst<Item>(list: Item[], passes: (item: Item) => boolean) {
  let [low, high] = [0, list.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (passes(list[middle]!)) low = middle + 1;
    else high = middle;
  }
  return low;
}
