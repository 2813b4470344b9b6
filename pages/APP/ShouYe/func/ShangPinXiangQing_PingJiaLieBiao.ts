import { Where } from '#/framework/data/Where';
import { handlers } from '#/framework/runtime/page/handlers';
import { countTags } from './countTags';

/** A chip shows its tag and how often it stands in the reviews. */
export const tagOf = (chip: string) => chip.split(' ')[0];

export default handlers({
  __initPage_PingJiaLieBiao() {
    this.FgoodsId = this.getPushCustomData()?.FgoodsId;
    Object.assign(this.state, { typeArr: [], queryArr: [] });
  },

  __didMount_PingJiaLieBiao() {
    const where = new Where();
    where.eq('FgoodsId', this.FgoodsId);
    this.MbDataSet_PjNLpSTe.load(where);
    this.callEventFunc('refreshListView');
  },

  afterload_PjNLpSTe(_reply, [figures]) {
    this.setState({ typeArr: countTags(figures?.Ftype) });
  },

  /** Chosen chips narrow the list to reviews with any of their tags. */
  chooseTag(chip) {
    const tag = tagOf(chip);
    const { queryArr } = this.state;
    const chosen = queryArr.includes(tag) ? queryArr.filter((other: string) => other !== tag) : [...queryArr, tag];
    this.setState({ queryArr: chosen }, () => this.callEventFunc('refreshListView'));
  },

  refreshListView() {
    const where = new Where();
    where.eq('FgoodsId', this.FgoodsId);
    const tags = new Where({ join: 'or' });
    for (const tag of this.state.queryArr) tags.like('Ftype', tag);
    where.addWhere(tags);
    this.MbDataSet_MQ3Sbemd.load(where);
  },
});
