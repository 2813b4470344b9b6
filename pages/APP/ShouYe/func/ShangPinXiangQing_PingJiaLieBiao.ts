import { Where } from '#/framework/data/Where';
import { handlers } from '#/framework/runtime/page/handlers';
import type { MbComponent } from '#/framework/runtime/page/MbComponent';
import { countTags } from './countTags';

/** A chip shows its tag and how often it stands in the reviews. */
export const tagOf = (chip: string) => chip.split(' ')[0];

export default handlers({
  __initPage_PingJiaLieBiao() {
    this.FgoodsId = this.getPushCustomData()?.FgoodsId;
    Object.assign(this.state, { typeArr: [], queryArr: [] });
  },

  __didMount_PingJiaLieBiao() {
    this.MbDataSet_PjNLpSTe.load({ FgoodsId: this.FgoodsId });
    loadReviews(this);
  },

  afterload_PjNLpSTe(_reply, [figures]) {
    this.setState({ typeArr: countTags(figures?.Ftype) });
  },
});

/** Chosen chips narrow the list to reviews with any of their tags. */
export function chooseTag(page: MbComponent, chip: string) {
  const tag = tagOf(chip);
  const { queryArr } = page.state;
  const chosen = queryArr.includes(tag) ? queryArr.filter((other: string) => other !== tag) : [...queryArr, tag];
  page.setState({ queryArr: chosen }, () => loadReviews(page));
}

function loadReviews(page: MbComponent) {
  const where = Where.of({ FgoodsId: page.FgoodsId });
  const tags = new Where({ join: 'or' });
  for (const tag of page.state.queryArr) tags.like('Ftype', tag);
  where.addWhere(tags);
  void page.MbDataSet_MQ3Sbemd.load(where);
}
