import type { Collection } from '#/framework/data/Collection';
import type { Model } from '#/framework/data/Model';
import { AttachmentList } from '#/framework/form/AttachmentList';
import { stopSave } from '#/framework/form/refusals';

const lists = new WeakMap<Model, Record<string, AttachmentList>>();
const listsOf = (record: Model) => lists.get(record) ?? {};

/** The files of a record's field. Whoever asks first says how their value is written. */
export function filesOf(record: Model, field: string, format?: { hasEndings?: boolean }) {
  const own = listsOf(record);
  own[field] ??= new AttachmentList((value) => (record.data[field] = value), format);
  lists.set(record, own);
  return own[field];
}

const watched = new WeakSet<Collection>();

/**
 * From now on a save of the data set waits for the files of its records that are on their way. One that has failed
 * stops it: nothing is left out silently.
 */
export function saveWithFiles(dataSet: Collection, showBusy: (isBusy: boolean) => void) {
  if (watched.has(dataSet)) return;
  watched.add(dataSet);
  dataSet.waitsFor.push(async () => {
    const records = dataSet.allRecords();
    const underWay = records.flatMap((record) => Object.values(listsOf(record))).filter((list) => list.isUploading);
    if (underWay.length) {
      showBusy(true);
      await Promise.all(underWay.map((list) => list.settled()));
      showBusy(false);
    }
    for (const record of records) {
      const field = Object.keys(listsOf(record)).find((name) => !listsOf(record)[name].isComplete);
      if (field) stopSave(dataSet, '有文件没有上传成功，请重试或删除', { validate: dataSet.fields[field], index: record.at });
    }
  });
}
