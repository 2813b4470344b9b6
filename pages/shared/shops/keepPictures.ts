import type { Collection } from '#/framework/data/Collection';

/**
 * Waits for the pictures that are on their way into the current record. Who takes away all that a field has and gives
 * no others keeps those that were stored.
 */
export async function keepPictures(records: Collection, ...fields: string[]) {
  await records.settled();
  const record = records.getCurModel();
  for (const field of record ? fields : []) record!.data[field] ||= record!.rawData[field];
}
