import { NumberFunc } from '#/framework/core/values/NumberFunc';
import type { Model } from './Model';

/** Writes what a field adds up to over all rows into the record itself, or into the record above it of that entity. */
export function updateSummaries(record: Model, field: string) {
  const { store } = record;
  for (const { targetField, summaryType, targetEntity } of store.fields[field].summaryUpdates ?? []) {
    if (!targetField || !summaryType) continue;
    const isElsewhere = targetEntity && targetEntity !== store.entityid;
    const target = isElsewhere ? ancestor(record, targetEntity) : record;
    if (target) target.data[targetField] = summaryType === 'sum' ? total(record, field) : undefined;
  }
}

const total = ({ store }: Model, field: string) =>
  store.data.reduce((sum, row) => NumberFunc.accAdd(sum, Number(row[field] ?? 0)), 0);

function ancestor(record: Model, entityid: string) {
  let parent = record.store.parent;
  while (parent && parent.store.entityid !== entityid) parent = parent.store.parent;
  return parent;
}
