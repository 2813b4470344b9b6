import { hooks } from '#/framework/core/hooks';
import type { Collection } from '#/framework/data/Collection';
import type { Model } from '#/framework/data/Model';
import { AttachmentList } from '#/framework/form/AttachmentList';
import { stopSave } from '#/framework/form/refusals';

/** The files of one record, by its fields. */
interface Files {
  record: Model;
  lists: Record<string, AttachmentList>;
}

const known = new WeakMap<Model, Files>();
const listsOf = (record: Model) => known.get(record)?.lists ?? {};

/** The files of a record's field. The first call decides how their value is written. */
export function filesOf(record: Model, field: string, format?: { hasEndings?: boolean }) {
  const files = known.get(record) ?? { record, lists: {} };
  known.set(record, files);
  return (files.lists[field] ??= new AttachmentList((value) => (files.record.data[field] = value), format));
}

/** Moves the files of one record to another. Those that are still on their way arrive there. */
export function moveFiles(from: Model, to: Model) {
  const files = known.get(from);
  if (!files) return;
  files.record = to;
  known.set(to, files);
  saveWithFiles(to.store);
}

/** The first field of a record with a file that is on its way or has failed. */
const incompleteFieldOf = (record: Model) => Object.entries(listsOf(record)).find(([, list]) => !list.isComplete)?.[0];

hooks.areFilesUploaded = (records) => !(records as Model[]).some(incompleteFieldOf);

const watched = new WeakSet<Collection>();

/**
 * Makes each save of the data set wait for the files of its records that are on their way. A file that has failed stops
 * the save: nothing is left out silently.
 */
export function saveWithFiles(dataSet: Collection, showBusy?: (isBusy: boolean) => void) {
  if (watched.has(dataSet)) return;
  watched.add(dataSet);
  dataSet.waitsFor.push(async () => {
    const records = dataSet.allRecords();
    const underWay = records.flatMap((record) => Object.values(listsOf(record))).filter((list) => list.isUploading);
    if (underWay.length) {
      showBusy?.(true);
      await Promise.all(underWay.map((list) => list.settled()));
      showBusy?.(false);
    }
    for (const record of records) {
      const field = incompleteFieldOf(record);
      if (field) stopSave(dataSet, '有文件没有上传成功，请重试或删除', { validate: dataSet.fields[field], index: record.at });
    }
  });
}
