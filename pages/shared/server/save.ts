import type { Collection } from '#/framework/data/Collection';
import type { SaveOptions } from '#/framework/data/collection/Saving';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/**
 * Saves under the busy sign, with what is still being typed, and the page goes on behind it. What fails has been told,
 * and ends the step. A page that has been left meanwhile goes on, too.
 */
export async function save(
  page: MbComponent<any, any>,
  dataSet: Collection,
  { title, ...options }: SaveOptions & { title?: string } = {},
) {
  await page.safeHandler();
  return page.whileBusy(() => dataSet.save({ ...options, isFollowed: true }), title);
}
