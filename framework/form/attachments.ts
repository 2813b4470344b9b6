import type { Collection } from '#/framework/data/Collection';
import type { Model } from '#/framework/data/Model';
import { validateError } from '#/framework/data/validation';
import { AttachmentList } from '#/framework/form/AttachmentList';

const lists = new WeakMap<Model, Record<string, AttachmentList>>();
const listsOf = (record: Model) => lists.get(record) ?? {};

/** The files of a record's field. */
export function filesOf(record: Model, field: string) {
  const own = listsOf(record);
  own[field] ??= new AttachmentList((value) => (record.data[field] = value));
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
      if (!field) continue;
      const result = '有文件没有上传成功，请重试或删除';
      const failure = validateError(dataSet, { validate: dataSet.fields[field], result, index: record.at });
      dataSet.emit('validateerror', dataSet, failure);
      throw failure;
    }
  });
}
