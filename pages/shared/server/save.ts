import type { Collection } from '#/framework/data/Collection';
import type { SaveOptions } from '#/framework/data/collection/Saving';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';

/**
 * Saves under the busy sign, with what is still being typed. The page's next step stands behind the `await`. It is taken even
 * if the member has left the page meanwhile, but not after a failure, which he has been told.
 */
export async function save(
  page: MbComponent<any, any>,
  dataSet: Collection,
  { title, ...options }: SaveOptions & { title?: string } = {},
) {
  await page.safeHandler();
  return page.whileBusy(() => dataSet.save({ ...options, isFollowed: true }), title);
}
