/*
 * Matches incoming rows to records by primary key, merges known ones field by field as the flags
 * allow, and hands new ones to the data set. A field with a child data set runs the same import on
 * its own rows under the same flags, and the nested counts are added to the parent's.
 */
import type { Collection } from './Collection';
import type { Row } from './entity';
import type { Model } from './Model';

interface Counts {
  total: number;
  insert: number;
  update: number;
  remove: number;
}

/** Merges rows into a data set: known ones are updated, removed or left alone as the flags say, others are added. */
export function importRows(dataSet: Collection, rows: Row[], override = false, removeMissing = false, mergeNew = true) {
  const counts: Counts = { total: rows.length, insert: 0, update: 0, remove: 0 };
  // With override and removeMissing both set, a set holding keys 1 and 2 that gets rows 2 and 3
  // loses 1, merges 2 and adds 3.
  if (removeMissing) {
    const kept = new Set(rows.map((row) => dataSet.getPrimaryVal(row)));
    const missing = dataSet.allRecords().filter((record) => !kept.has(record.getPrimaryVal()));
    if (missing.length && dataSet.remove(missing)) counts.remove = missing.length;
  }
  const isMerged = (record?: Model) => !!record && (override || (!removeMissing && mergeNew && record.isNew));
  const others = rows.filter((row) => {
    const record = dataSet.getModel(row);
    if (isMerged(record)) mergeRow(record!, row, counts, [override, removeMissing, mergeNew]);
    // Under removeMissing without override, a known row is neither merged nor added.
    return override || removeMissing ? !record : !isMerged(record);
  });
  if (others.length) counts.insert += dataSet.add(others, { isOverride: override })?.length ?? 0;
  return counts;
}

function mergeRow(record: Model, row: Row, counts: Counts, flags: [boolean, boolean, boolean]) {
  const changes: Row = {};
  for (const [field, value] of Object.entries(row)) {
    const children = value && typeof value === 'object' ? record.getChildStore(field) : null;
    if (children) {
      // A single object becomes a list of one.
      const nested = importRows(children, [value].flat(), ...flags);
      for (const count of ['insert', 'update', 'remove'] as const) counts[count] += nested[count];
      record.setRelationLoaded(children, field, true);
    } else if (value !== record.values[field]) {
      changes[field] = value;
    }
  }
  // A record that differs only in its children does not count as updated.
  if (!Object.keys(changes).length) return;
  record.set(changes);
  counts.update++;
}
