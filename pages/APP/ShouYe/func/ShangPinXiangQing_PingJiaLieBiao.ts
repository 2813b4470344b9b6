import { Where } from '#/framework/data/Where';
import type { PageWith } from '#/framework/runtime/page/MbComponent';
import type { ToldGoods } from '#/pages/shared/goods/cardOf';

export type Reviews = PageWith<{ told: ToldGoods }>;

/** The tags by which the reviews are narrowed. */
export const chosenTags = ({ MbDataSet_MQ3Sbemd: reviews }: Reviews): string[] =>
  (reviews.question?.where.conditions() ?? []).filter(({ name }) => name === 'Ftype').map(({ value }) => value);

/** Adds a tag to the chosen ones, or takes it away again. The list shows reviews with any of them. */
export function chooseTag(page: Reviews, tag: string) {
  const chosen = chosenTags(page);
  const tags = new Where({ join: 'or' });
  for (const one of chosen.includes(tag) ? chosen.filter((other) => other !== tag) : [...chosen, tag]) tags.like('Ftype', one);
  const where = Where.of({ FgoodsId: page.getPushCustomData()?.FgoodsId });
  where.addWhere(tags);
  return page.MbDataSet_MQ3Sbemd.load(where);
}
