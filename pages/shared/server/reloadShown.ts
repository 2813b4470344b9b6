import type { Collection } from '#/framework/data/Collection';

/** Loads anew all that the member has scrolled past, so that he stays where he is. */
export function reloadShown(dataSet: Collection) {
  const query = dataSet.lastParam?.copy();
  query?.setPage(1, dataSet.pageIndex * dataSet.pageSize);
  return dataSet.load(query);
}
