import { POM1qfLO } from '#/pages/APP/DingDanGuanLi/GouWuChe/dataset/ShouHuoDiZhi';
import { Ql7s2tT9 } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/ShouHuoDiZhi';
import { Mnr3g3ZP } from '#/pages/APP/GeRenZhongXin/DiZhiGuanLi/dataset/XinZengShouHuoDiZhi';
import { b9Xjh7WB } from '#/pages/APP/ShouYe/dataset/HuoDongZhiFu_ShouHuoDiZhi';
import { atT72TQY } from '#/pages/APP/ShouYe/dataset/LiBaoLingQu_ShouHuoDiZhi';
import { view, type Writes } from '#/server/core/view';

const order = 'it.is_default desc, it.written desc';

const writes: Writes = {
  insert: 'all',
  update: 'all',
  delete: true,
  /** One default address a member. */
  rule({ values }, call) {
    if (values.is_default) call.run('update address set is_default = 0 where owner = :member');
  },
};

export const views = [
  ...[atT72TQY, b9Xjh7WB, POM1qfLO].map((entity) => view(entity, { member: 'address' }, { order })),
  view(Ql7s2tT9, { member: 'address' }, { order, signIn: true }),
  view(Mnr3g3ZP, { member: 'address' }, { order, writes }),
];
