import type { Collection } from '#/framework/data/Collection';

/**
 * Waits for the pictures that are on their way into the current record. A field whose pictures have all been taken away gets
 * the stored ones back.
 */
export async function keepPictures(records: Collection, ...fields: string[]) {
  await records.settled();
  const record = records.getCurModel();
  for (const field of record ? fields : []) record!.data[field] ||= record!.rawData[field];
}
